/** "denied" may still be asked for; "blocked" only the device's settings change. */
export type Result = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable'

export type Rationale = { title: string; message: string }

export type Permissions = {
  check(type: string): Promise<Result>
  /** The rationale is shown by Android when the customer has refused once. */
  request(type: string, rationale?: Rationale): Promise<Result>
  checkMultiple(types: string[]): Promise<Record<string, Result>>
  requestMultiple(types: string[]): Promise<Record<string, Result>>
  checkNotifications(): Promise<{ status: Result }>
  /** `options` are iOS's: "alert", "sound", "badge" and others. */
  requestNotifications(options: string[]): Promise<{ status: Result }>
  openSettings(): Promise<void>
}

/** `PERMISSIONS.ANDROID.CAMERA` */
export type PermissionNames = Record<'ANDROID' | 'IOS', Record<string, string>>
