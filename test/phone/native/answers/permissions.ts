import type { Device } from '../../types'
import type { Answers } from '../modules'

const exactPlace = 'android.permission.ACCESS_FINE_LOCATION'
const roughPlace = 'android.permission.ACCESS_COARSE_LOCATION'

/**
 * Grants all permissions except for the exact location on Android. Ignores requests for only the exact location, as some
 * releases of Android 12 do.
 */
export function permissions({ granted }: Device, shown: (what: string) => boolean): Answers {
  const asked = new Set<string>()
  const stateOf = (name: string) => (granted.has(name) ? 'granted' : 'denied')
  const statesOf = async (names: string[]) => Object.fromEntries(names.map(name => [name, stateOf(name)]))
  function request(names: string[]) {
    const isIgnored = names.includes(exactPlace) && !names.includes(roughPlace)
    for (const name of isIgnored ? [] : names) {
      asked.add(name)
      if (name !== exactPlace) granted.add(name)
    }
    return statesOf(names)
  }
  return {
    RNPermissions: {
      check: async (name: string) => stateOf(name),
      request: async (name: string) => (await request([name]))[name],
      checkMultiple: statesOf,
      requestMultiple: request,
      checkNotifications: async () => ({ status: stateOf('notifications'), settings: {} }),
      requestNotifications: async () => ({ status: (await request(['notifications'])).notifications, settings: {} }),
      checkLocationAccuracy: async () => 'full',
      openSettings: async () => shown('settings'),
    },
    PermissionsAndroid: { shouldShowRequestPermissionRationale: async (name: string) => asked.has(name) && !granted.has(name) },
  }
}

/** Places the phone in the centre of the sample client's town. */
export function location({ granted }: Device) {
  function locate() {
    const isAllowed = granted.has(roughPlace) || granted.has('ios.permission.LOCATION_WHEN_IN_USE')
    if (!isAllowed) throw new Error('Not authorized to use location services')
    return { coords: { latitude: 48.2082, longitude: 16.3738, accuracy: 2000 }, timestamp: 0 }
  }
  return { hasServicesEnabledAsync: () => true, getLastKnownPositionAsync: locate, getCurrentPositionAsync: locate }
}
