import { showAlert } from '@app/device/alert'
import * as service from '@app/device/permissions'
import { platform } from '@app/device/platform'
import { kindOf } from '@app/resources'
import { t } from './texts'

export {
  check,
  checkNotifications,
  openSettings,
  RESULTS,
  RESULTS as PERMISSION_RESULT_TYPES,
  request,
  requestNotifications,
} from '@app/device/permissions'

type Result = Awaited<ReturnType<typeof service.check>>
export type Results = Record<string, Result>

export const PERMISSION_TYPES = {
  IOS_LOCATION_WHEN_IN_USE: service.PERMISSIONS.IOS.LOCATION_WHEN_IN_USE!,
  ANDROID_ACCESS_FINE_LOCATION: service.PERMISSIONS.ANDROID.ACCESS_FINE_LOCATION!,
  IOS_APP_TRACKING_TRANSPARENCY: service.PERMISSIONS.IOS.APP_TRACKING_TRANSPARENCY!,
}

/** Returns the permission that the app needs to read the customer's position. */
export const locationPermission = (): string =>
  platform.os === 'ios' ? PERMISSION_TYPES.IOS_LOCATION_WHEN_IN_USE : PERMISSION_TYPES.ANDROID_ACCESS_FINE_LOCATION

/** Runs a step and returns undefined if it fails. The failure is logged. */
async function attempt<Value>(what: string, permissions: string[], step: () => Promise<Value>): Promise<Value | undefined> {
  try {
    return await step()
  } catch (error) {
    console.log(`${what} ${permissions.join(',')} permission${permissions.length > 1 ? 's' : ''} failed:`, kindOf(error))
    return undefined
  }
}

/** Returns the status of one permission, or a record for several. */
export function checkPermissions(permission: string): Promise<Result | undefined>
export function checkPermissions(...permissions: string[]): Promise<Results | undefined>
export function checkPermissions(...permissions: string[]): Promise<Result | Results | undefined> {
  return attempt<Result | Results>('Check', permissions, () =>
    permissions.length > 1 ? service.checkMultiple(permissions) : service.check(permissions[0]!),
  )
}

/** Asks for the permissions that the customer hasn't decided on yet, and returns the status of all. */
export async function requestPermissions(...permissions: string[]): Promise<Results | undefined> {
  const answers = await Promise.all(
    permissions.map(async permission => [permission, await checkPermissions(permission)] as const),
  )
  const checked = Object.fromEntries(answers.filter((answer): answer is [string, Result] => answer[1] !== undefined))
  const open = Object.keys(checked).filter(permission => checked[permission] === service.RESULTS.DENIED)
  if (!open.length) return checked
  const asked = await attempt('Request', open, async () =>
    open.length > 1 ? service.requestMultiple(open) : { [open[0]!]: await service.request(open[0]!) },
  )
  return asked && { ...checked, ...asked }
}

/** Offers to open the system's settings, the only place where a refused permission can be granted. */
export function openDeviceSettings(title?: string, message?: string) {
  showAlert(
    title || t('missingPermissionsTitle'),
    message || t('missingPermissionsMessage'),
    [
      { text: t('cancel'), style: 'cancel' },
      { text: t('openSettings'), onPress: () => service.openSettings() },
    ],
    { cancelable: true },
  )
}
