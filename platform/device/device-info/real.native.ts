import { platform } from '@app/device/platform'
import * as Application from 'expo-application'
import Constants from 'expo-constants'
import * as Device from 'expo-device'
import type { DeviceInfo } from './dev'

export const deviceInfo: DeviceInfo = {
  appName: Application.applicationName ?? '',
  appId: Application.applicationId ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  systemName: Device.osName ?? '',
  systemVersion: Device.osVersion ?? '',
  model: Device.modelName ?? '',
  hardwareId: Device.modelId ?? '',
  type: Device.DeviceType[Device.deviceType ?? Device.DeviceType.UNKNOWN],
  userAgent: () => Constants.getWebViewUserAgentAsync().catch(() => null),
  androidId: async () => (platform.os === 'android' ? Application.getAndroidId() : null),
  deviceToken: async () => null,
}
