export type DeviceInfo = {
  appName: string
  appVersion: string
  buildNumber: string
  systemName: string
  systemVersion: string
  model: string
  /** The maker's own name of the model, such as "iPhone14,2". */
  hardwareId: string
  /** "PHONE", "TABLET", "DESKTOP", "TV" or "UNKNOWN". */
  type: string
  userAgent(): Promise<string | null>
  androidId(): Promise<string | null>
  /** The token of iOS's device check; null while no package here reads it. */
  deviceToken(): Promise<string | null>
}
