import { showAlert } from '@app/device/alert'
import { RESULTS, request } from '@app/device/permissions'
import { type DevicePosition, position } from '@app/device/position'
import { kindOf } from '@app/resources'
import { locationPermission, openSettings } from 'brivola.permissions/app/permissions'
import { useDispatch, useStore } from 'brivola.redux/app/state'
import { useCallback, useRef, useState } from 'react'
import {
  getLocationPermissionStatus,
  updateCurrentLocation,
  updateLocationPermission,
  updateSecondPromptStatus,
} from './state/state'
import { t } from './texts'

/** A browser's question may stay unanswered for ever: the customer's list does not wait that long. */
const PATIENCE_MS = 15_000
const AN_HOUR_MS = 3_600_000

/** `undefined`: nobody has said yes or no. */
async function readPosition(): Promise<DevicePosition | null | undefined> {
  const answer = await request(locationPermission())
  if (answer !== RESULTS.GRANTED) return Object.values(RESULTS).includes(answer) ? null : undefined
  if (!(await position.servicesOn())) return null
  return position.read({ accuracy: 'low', timeout: PATIENCE_MS, maxAge: AN_HOUR_MS }).catch(() => null)
}

const inTime = <Value>(task: Promise<Value>): Promise<Value | null> =>
  Promise.race([task, new Promise<null>(resolve => setTimeout(() => resolve(null), PATIENCE_MS))])

const promptForLocationPermission = () =>
  showAlert(t('locationPermissionsPrompt'), t('androidLocationPermissionDisabled'), [
    { text: t('androidLocationPermissionEnable'), onPress: () => void openSettings() },
    { text: t('cancelLocationPermissions'), style: 'cancel' },
  ])

/**
 * Where the customer is: `undefined` until a check has ended, `null` when it can't be told. Nothing happens before a screen calls
 * `checkPermissionStatus`. After the second refusal in a row he is asked once in the app's own words.
 */
export function useDevicePosition() {
  const dispatch = useDispatch()
  const store = useStore()
  const [currentLocation, setCurrentLocation] = useState<DevicePosition | null>()
  const running = useRef<Promise<void>>(undefined)

  const check = useCallback(async () => {
    let found: DevicePosition | null | undefined
    try {
      found = await inTime(readPosition())
    } catch (error) {
      console.log('permission error: ', kindOf(error))
      return setCurrentLocation(null)
    }
    if (found === undefined) return setCurrentLocation(null)
    if (found) dispatch(updateCurrentLocation({ longitude: found.coords.longitude, latitude: found.coords.latitude }))
    setCurrentLocation(found)

    const { permission, secondPrompt } = getLocationPermissionStatus(store.getState())
    const answer = found ? RESULTS.GRANTED : RESULTS.DENIED
    if (answer !== permission) {
      dispatch(updateLocationPermission(answer))
      if (secondPrompt) dispatch(updateSecondPromptStatus(false))
    } else if (!found && !secondPrompt) {
      dispatch(updateSecondPromptStatus(true))
      promptForLocationPermission()
    }
  }, [dispatch, store])

  const checkPermissionStatus = useCallback(() => {
    running.current ??= check().finally(() => {
      running.current = undefined
    })
    return running.current
  }, [check])
  return { currentLocation, checkPermissionStatus }
}
