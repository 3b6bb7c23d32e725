import { addControl } from '@app/device/dev'

export { PERMISSIONS, RESULTS } from './names'

/** "denied" means that the app may ask again. If "blocked", customers can only change it in the device's settings. */
export type Result = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable'

export type Rationale = { title: string; message: string }

export type Permissions = {
  check(type: string): Promise<Result>
  /** Asks the customer for a permission. If they have refused it before, Android shows the rationale first. */
  request(type: string, rationale?: Rationale): Promise<Result>
  checkMultiple(types: string[]): Promise<Record<string, Result>>
  requestMultiple(types: string[]): Promise<Record<string, Result>>
  checkNotifications(): Promise<{ status: Result }>
  /** `options` are only used on iOS: "alert", "sound", "badge" and others. */
  requestNotifications(options: string[]): Promise<{ status: Result }>
  openSettings(): Promise<void>
}

/** Names of all permissions, such as `PERMISSIONS.ANDROID.CAMERA`. */
export type PermissionNames = Record<'ANDROID' | 'IOS', Record<string, string>>

type PermissionsControl = {
  /**
   * Sets the state of a permission. `type` is a value of `PERMISSIONS`, or "notifications". Initially, all are "denied", which
   * means that the app may ask.
   */
  set(type: string, result: Result): void
  /** The customer's answer to all following permission requests. */
  answer: Result
  /** The permissions for which the app has asked, in order. */
  requested: string[]
  settingsOpened: number
}

declare module '@app/device/dev' {
  interface Dev {
    permissions: PermissionsControl
  }
}

const results = new Map<string, Result>()

const control = addControl('permissions', () => {
  results.clear()
  return { set: (type, result) => void results.set(type, result), answer: 'granted', requested: [], settingsOpened: 0 }
})

export const check: Permissions['check'] = async type => results.get(type) ?? 'denied'

export const request: Permissions['request'] = async type => {
  control.requested.push(type)
  if ((await check(type)) === 'denied') results.set(type, control.answer)
  return check(type)
}

async function each(types: string[], answer: (type: string) => Promise<Result>): Promise<Record<string, Result>> {
  return Object.fromEntries(await Promise.all(types.map(async type => [type, await answer(type)] as const)))
}

export const checkMultiple: Permissions['checkMultiple'] = types => each(types, check)
export const requestMultiple: Permissions['requestMultiple'] = types => each(types, request)
export const checkNotifications: Permissions['checkNotifications'] = async () => ({ status: await check('notifications') })
export const requestNotifications: Permissions['requestNotifications'] = async () => ({ status: await request('notifications') })

export const openSettings: Permissions['openSettings'] = async () => {
  control.settingsOpened += 1
}
