import { showAlert } from '@app/device/alert'
import { check as checkPermission, RESULTS, request } from '@app/device/permissions'
import { platform } from '@app/device/platform'
import { type DevicePosition, position } from '@app/device/position'
import { kindOf } from '@app/resources'
import { usePositionUpdates } from 'brivola.cms/app/usePositionUpdates'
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

const TIME_LIMIT_MS = 15_000
const AN_HOUR_MS = 3_600_000

/** Returns `null` if the position is not available, and `undefined` if the customer hasn't decided yet. */
async function readPosition(maxAge: number): Promise<DevicePosition | null | undefined> {
  const answer = await request(locationPermission())
  if (answer !== RESULTS.GRANTED) return Object.values(RESULTS).includes(answer) ? null : undefined
  if (!(await position.servicesOn())) return null
  return position.read({ accuracy: 'low', timeout: TIME_LIMIT_MS, maxAge }).catch(() => null)
}

function promptForLocationPermission() {
  // Only Android has the "App-Info" that its text names.
  const isAndroid = platform.os === 'android' && !platform.browser
  showAlert(
    t('locationPermissionsPrompt'),
    t(isAndroid ? 'androidLocationPermissionDisabled' : 'iosLocationPermissionDisabled'),
    [
      { text: t('androidLocationPermissionEnable'), onPress: () => void openSettings() },
      { text: t('cancelLocationPermissions'), style: 'cancel' },
    ],
  )
}

/**
 * Returns the customer's position: `undefined` until it has been checked, `null` if it isn't available. Call
 * `checkPermissionStatus` to ask for permission and read the position.
 */
export function useDevicePosition() {
  const dispatch = useDispatch()
  const store = useStore()
  const [currentLocation, setCurrentLocation] = useState<DevicePosition | null>()
  const running = useRef<Promise<void>>(undefined)
  const update = useCallback(
    (found: DevicePosition | null) => {
      if (found) dispatch(updateCurrentLocation({ longitude: found.coords.longitude, latitude: found.coords.latitude }))
      setCurrentLocation(found)
    },
    [dispatch],
  )
  usePositionUpdates(currentLocation, update)

  const check = useCallback(
    async (maxAge: number) => {
      let found: DevicePosition | null | undefined
      try {
        // Lists load without the position while the system's dialog is open, because customers may never answer it.
        if ((await checkPermission(locationPermission())) !== RESULTS.GRANTED) setCurrentLocation(known => known ?? null)
        found = await readPosition(maxAge)
      } catch (error) {
        console.log('permission error: ', kindOf(error))
        return setCurrentLocation(null)
      }
      if (found === undefined) return setCurrentLocation(null)
      update(found)

      const { permission, secondPrompt } = getLocationPermissionStatus(store.getState())
      const answer = found ? RESULTS.GRANTED : RESULTS.DENIED
      if (answer !== permission) {
        dispatch(updateLocationPermission(answer))
        if (secondPrompt) dispatch(updateSecondPromptStatus(false))
      } else if (!found && !secondPrompt && (await checkPermission(locationPermission())) !== RESULTS.GRANTED) {
        // After two refusals in a row, the app shows its own dialog once.
        dispatch(updateSecondPromptStatus(true))
        promptForLocationPermission()
      }
    },
    [dispatch, store, update],
  )

  const checkPermissionStatus = useCallback(
    (maxAge = AN_HOUR_MS) => {
      running.current ??= check(maxAge).finally(() => {
        running.current = undefined
      })
      return running.current
    },
    [check],
  )
  return { currentLocation, checkPermissionStatus }
}
