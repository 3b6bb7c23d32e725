import { showAlert } from '@app/device/alert'
import { platform } from '@app/device/platform'
import { position } from '@app/device/position'
import {
  checkPermissions,
  openSettings,
  PERMISSION_TYPES,
  PERMISSION_RESULT_TYPES as RESULTS,
  request,
  requestPermissions,
} from 'brivola.permissions'
import { useDispatch, useStore } from 'brivola.redux/app/state'
import { useCallback, useState } from 'react'
import { getLocationPermissionStatus, PermissionStatus, updateLocationPermission, updateSecondPromptStatus } from '../state'
import { t } from '../texts'

export interface Place {
  coords: { latitude: number; longitude: number }
}

const permissionOf = () =>
  platform.os === 'ios' ? PERMISSION_TYPES.IOS_LOCATION_WHEN_IN_USE : PERMISSION_TYPES.ANDROID_ACCESS_FINE_LOCATION

/** Phones of one maker hand out the system's question once, the other's until the customer has decided. */
async function mayRead(hasDecided: boolean): Promise<boolean | undefined> {
  const permission = permissionOf()
  const status = await checkPermissions(permission)
  if (status === RESULTS.GRANTED) return true
  if (status === RESULTS.BLOCKED) return false
  if (status !== RESULTS.DENIED) return undefined
  if (platform.os !== 'ios' && hasDecided) return false
  return (await requestPermissions(permission))?.[permission] === RESULTS.GRANTED
}

/** After a second refusal in a row: once, in the app's own words. */
function askAgain(check: () => Promise<void>) {
  const isIos = platform.os === 'ios'
  const askSystem = async () => {
    const rationale = { title: t('androidLocationPermissionTitle'), message: t('androidLocationPermissionMessage') }
    await request(permissionOf(), rationale).catch(() => undefined)
    await check()
  }
  showAlert(t('locationPermissionsPrompt'), t(isIos ? 'iosLocationPermissionDisabled' : 'androidLocationPermissionDisabled'), [
    isIos
      ? { text: t('iosLocationPermissionSettings'), onPress: () => void openSettings() }
      : { text: t('androidLocationPermissionEnable'), onPress: () => void askSystem() },
    { text: t('cancelLocationPermissions'), style: 'cancel' },
  ])
}

/** The position that was read last, and the check that reads it: nothing happens before a screen calls it. */
export function useCurrentLocation() {
  const dispatch = useDispatch()
  const store = useStore()
  const [currentLocation, setCurrentLocation] = useState<Place>()

  const checkPermissionStatus = useCallback(async (): Promise<void> => {
    const before = getLocationPermissionStatus(store.getState())
    const isAllowed = await mayRead(before.permission !== undefined)
    if (isAllowed === undefined) return
    // Without a position the permission is of no use: that counts as a refusal.
    const place = isAllowed ? await position.read().catch(() => undefined) : undefined
    setCurrentLocation(place)

    const { permission, secondPrompt } = getLocationPermissionStatus(store.getState())
    const status = place ? PermissionStatus.APPROVED : PermissionStatus.DENIED
    if (status === permission && (place || secondPrompt)) return
    if (status === permission) {
      dispatch(updateSecondPromptStatus(true))
      askAgain(checkPermissionStatus)
    } else {
      dispatch(updateLocationPermission(status))
      dispatch(updateSecondPromptStatus(false))
    }
  }, [dispatch, store])

  return { currentLocation, checkPermissionStatus }
}
