import { deviceInfo } from '@app/device/device-info'
import { platform } from '@app/device/platform'

/** Returns the app's own user agent for requests on Android. Other devices use their default one. */
export function getAndroidUserAgent(): string | undefined {
  if (platform.os !== 'android' || platform.browser) return undefined
  const { appName, appVersion, systemVersion } = deviceInfo
  // Removes special characters. With them in a header, the request would fail.
  return `${appName}/${appVersion} (Android ${systemVersion})`.replace(/[^ -~]/g, '')
}

/** Always true, because all requests to the API get the app's own user agent. */
export function shouldAddCustomUserAgent(_url: string): boolean {
  return true
}
