import { deviceInfo } from '@app/device/device-info'
import { platform } from '@app/device/platform'

/** What an Android phone calls itself in requests; other devices keep the system's own text. */
export function getAndroidUserAgent(): string | undefined {
  if (platform.os !== 'android' || platform.browser) return undefined
  const { appName, appVersion, systemVersion } = deviceInfo
  // A header with any other character fails the whole request.
  return `${appName}/${appVersion} (Android ${systemVersion})`.replace(/[^ -~]/g, '')
}

/** Every address: the request hook keeps to the API by itself. */
export function shouldAddCustomUserAgent(_url: string): boolean {
  return true
}
