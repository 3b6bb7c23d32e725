import { showAlert } from '@app/device/alert'
import { platform } from '@app/device/platform'
import { type DevicePosition, position } from '@app/device/position'
import { copyStatics } from '@app/framework'
import {
  checkPermissions,
  locationPermission,
  openSettings,
  PERMISSION_RESULT_TYPES as RESULTS,
  requestPermissions,
} from 'brivola.permissions/app/permissions'
import { useDispatch, useStore } from 'brivola.redux/app/state'
import { type ComponentType, useCallback, useState } from 'react'
import { getLocationPermissionStatus, PermissionStatus, updateLocationPermission, updateSecondPromptStatus } from './state'
import { t } from './texts'
import { usePositionUpdates } from './usePositionUpdates'

/**
 * Returns whether the app may read the customer's position. Asks for permission, unless the customer has already refused it. An
 * earlier permission may have been valid only once.
 */
async function mayRead(hasRefused: boolean): Promise<boolean | undefined> {
  const permission = locationPermission()
  const status = await checkPermissions(permission)
  if (status === RESULTS.GRANTED) return true
  if (status === RESULTS.BLOCKED) return false
  if (status !== RESULTS.DENIED) return undefined
  if (platform.os !== 'ios' && hasRefused) return false
  return (await requestPermissions(permission))?.[permission] === RESULTS.GRANTED
}

/** Offers to open the settings, because after two refusals, the system no longer asks. */
function offerSettings() {
  // Only Android has the "App-Info" that its text names.
  const isAndroid = platform.os === 'android' && !platform.browser
  showAlert(
    t('locationPermissionsPrompt'),
    t(isAndroid ? 'androidLocationPermissionDisabled' : 'iosLocationPermissionDisabled'),
    [
      {
        text: t(isAndroid ? 'androidLocationPermissionEnable' : 'iosLocationPermissionSettings'),
        onPress: () => void openSettings(),
      },
      { text: t('cancelLocationPermissions'), style: 'cancel' },
    ],
  )
}

/**
 * Returns the last known position, and a function that updates it. Customers are asked for permission only when a screen calls
 * this function. If `needsServices` is false, Android doesn't also ask them to turn on the phone's location service.
 */
export function useCurrentLocation({ needsServices = true } = {}) {
  const dispatch = useDispatch()
  const store = useStore()
  const [currentLocation, setCurrentLocation] = useState<DevicePosition | null>()

  const checkPermissionStatus = useCallback(async (): Promise<void> => {
    const before = getLocationPermissionStatus(store.getState())
    const isAllowed = await mayRead(before.permission === PermissionStatus.DENIED)
    if (isAllowed === undefined) return setCurrentLocation(null)
    // If the position can't be read, this counts as a refusal.
    const place = isAllowed ? await position.read({ mayAsk: needsServices }).catch(() => null) : null
    setCurrentLocation(place)

    const { permission, secondPrompt } = getLocationPermissionStatus(store.getState())
    const status = place ? PermissionStatus.APPROVED : PermissionStatus.DENIED
    if (status !== permission) {
      dispatch(updateLocationPermission(status))
      dispatch(updateSecondPromptStatus(false))
    } else if (!isAllowed && !secondPrompt) {
      dispatch(updateSecondPromptStatus(true))
      offerSettings()
    }
  }, [dispatch, store, needsServices])

  usePositionUpdates(currentLocation, setCurrentLocation)
  return { currentLocation: currentLocation ?? undefined, checkPermissionStatus }
}

interface CurrentLocationProps {
  currentLocation?: DevicePosition
  checkPermissionStatus: () => Promise<void>
}

/** Gives a screen the result of `useCurrentLocation` as props. */
export function currentLocation<Props extends object>(Screen: ComponentType<Props & CurrentLocationProps>): ComponentType<Props> {
  const CurrentLocation = (props: Props) => <Screen {...props} {...useCurrentLocation()} />
  return copyStatics(Screen, CurrentLocation)
}
