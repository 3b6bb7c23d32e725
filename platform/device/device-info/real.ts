import Constants from 'expo-constants'
import { readUserAgent } from './readUserAgent'
import type { DeviceInfo } from './types'

/** No installed app answers here; browsers are told nothing of the configuration's phone sections. */
const config = Constants.expoConfig

export const deviceInfo: DeviceInfo = {
  appName: config?.name ?? '',
  appVersion: config?.version ?? '',
  buildNumber: String(config?.extra?.buildNumber ?? ''),
  ...readUserAgent(navigator.userAgent),
  hardwareId: '',
  userAgent: async () => navigator.userAgent,
  androidId: async () => null,
  deviceToken: async () => null,
}
