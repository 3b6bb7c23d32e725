import type { DeviceInfo } from './dev'
import { readUserAgent } from './readUserAgent'

/** Values from `app.config.js`, which the build inserts here. */
const config = JSON.parse(process.env.APP_MANIFEST ?? '{}')

export const deviceInfo: DeviceInfo = {
  appName: config.name ?? '',
  appId: '',
  appVersion: config.version ?? '',
  buildNumber: String(config.extra?.buildNumber ?? ''),
  ...readUserAgent(navigator.userAgent),
  hardwareId: '',
  userAgent: async () => navigator.userAgent,
  androidId: async () => null,
  deviceToken: async () => null,
}
