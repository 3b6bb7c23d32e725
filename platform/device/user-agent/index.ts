import { deviceInfo } from '@app/device/device-info'
import { platform } from '@app/device/platform'

/** Returns the app's own user agent on Android. Other devices keep the system's. */
export function getAndroidUserAgent(): string | undefined {
  if (platform.os !== 'android' || platform.browser) return undefined
  const { appName, appVersion, systemVersion } = deviceInfo
  // Any other character in a header would make the request fail.
  return `${appName}/${appVersion} (Android ${systemVersion})`.replace(/[^ -~]/g, '')
}

/** Always true. The request hook only adds it to API requests. */
export function shouldAddCustomUserAgent(_url: string): boolean {
  return true
}
