import { notice } from '@app/device/toast'
import { deviceTexts } from '../locale/deviceTexts'
import { askBrowser, askForNotifications, notificationState, readState } from './browserPermissions'
import type { Permissions, Result } from './dev'
import { each } from './each'

export type { Rationale, Result } from './dev'
export { PERMISSIONS, RESULTS } from './names'

type Answers = { check(): Promise<Result>; request(): Promise<Result> }

const always = (result: Result): Answers => ({ check: async () => result, request: async () => result })
const fromBrowser = (feature: 'geolocation' | 'camera'): Answers => ({
  check: () => readState(feature),
  request: () => askBrowser(feature),
})

/** How each permission is checked and requested in a browser. Choosing a file never needs a permission there. */
const kinds: [RegExp, Answers][] = [
  [/LOCATION/, fromBrowser('geolocation')],
  [/\.CAMERA$/, fromBrowser('camera')],
  [/POST_NOTIFICATIONS/, { check: notificationState, request: askForNotifications }],
  [/EXTERNAL_STORAGE|READ_MEDIA|PHOTO_LIBRARY|MEDIA_LIBRARY/, always('granted')],
]

function answersFor(type: string): Answers {
  return kinds.find(([pattern]) => pattern.test(type))?.[1] ?? always('unavailable')
}

export const check: Permissions['check'] = type => answersFor(type).check()
export const request: Permissions['request'] = type => answersFor(type).request()
export const checkMultiple: Permissions['checkMultiple'] = types => each(types, check)
export const requestMultiple: Permissions['requestMultiple'] = types => each(types, request)
export const checkNotifications: Permissions['checkNotifications'] = async () => ({ status: await notificationState() })
export const requestNotifications: Permissions['requestNotifications'] = async () => ({ status: await askForNotifications() })

/** Tells customers where to find the browser's settings, because web pages can't open them. */
export const openSettings: Permissions['openSettings'] = async () => {
  notice(deviceTexts.browserPermissions(), true)
}
