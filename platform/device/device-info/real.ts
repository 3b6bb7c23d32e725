import { platform } from '@app/device/platform'
import * as Application from 'expo-application'
import Constants from 'expo-constants'
import * as Device from 'expo-device'
import type { DeviceInfo } from './types'

/** The app's configuration answers where no installed app does: in the browser, which is told nothing of its phone sections. */
const config = Constants.expoConfig

export const deviceInfo: DeviceInfo = {
  appName: Application.applicationName ?? config?.name ?? '',
  appVersion: Application.nativeApplicationVersion ?? config?.version ?? '',
  buildNumber: Application.nativeBuildVersion ?? String(config?.extra?.buildNumber ?? ''),
  systemName: Device.osName ?? '',
  systemVersion: Device.osVersion ?? '',
  model: Device.modelName ?? '',
  hardwareId: Device.modelId ?? '',
  type: Device.DeviceType[Device.deviceType ?? Device.DeviceType.UNKNOWN],
  userAgent: () => Constants.getWebViewUserAgentAsync().catch(() => null),
  androidId: async () => (platform.os === 'android' && !platform.browser ? Application.getAndroidId() : null),
  deviceToken: async () => null,
}
