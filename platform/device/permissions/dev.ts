import { addControl } from '@app/device/dev'
import type { Permissions, Result } from './types'

export { PERMISSIONS, RESULTS } from './names'
export type { Rationale, Result } from './types'

type PermissionsControl = {
  /** `type` is a name of `PERMISSIONS`, or "notifications". Not set, a permission is "denied": it may be asked for. */
  set(type: string, result: Result): void
  /** What the customer answers when asked. */
  answer: Result
  /** Every permission asked for, in order. */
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
