/** Decides every "on Android" and "on iOS" of the app; the browser counts as Android. */
export type Platform = {
  os: 'ios' | 'android'
  /** iOS: the major version. Android: the API level. */
  version: number
  browser: boolean
  tablet: boolean
}
