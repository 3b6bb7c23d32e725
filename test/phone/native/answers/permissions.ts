import type { Device } from '../../types'
import type { Answers } from '../modules'
import type { Surroundings } from './network'

const later = setTimeout

const exactPlace = 'android.permission.ACCESS_FINE_LOCATION'
const roughPlace = 'android.permission.ACCESS_COARSE_LOCATION'

/** Time until the customer has answered a question. */
const ANSWERED_AFTER_MS = 200

/**
 * Grants all permissions except for the exact location on Android. Ignores requests for only the exact location, as some
 * releases of Android 12 do. Android also never answers a question that comes while another one is open.
 */
export function permissions({ device, enter }: Surroundings, shown: (what: string, ...values: unknown[]) => boolean): Answers {
  const { granted, platform } = device
  const asked = new Set<string>()
  let isAsking = false
  const stateOf = (name: string) => (granted.has(name) ? 'granted' : 'denied')
  const statesOf = async (names: string[]) => Object.fromEntries(names.map(name => [name, stateOf(name)]))
  /** The question covers the app, which is told about that. */
  async function ask(names: string[]) {
    shown('question', ...names)
    isAsking = true
    enter(platform === 'ios' ? 'inactive' : 'background')
    await new Promise(resolve => later(resolve, ANSWERED_AFTER_MS))
    isAsking = false
    enter('active')
  }
  async function request(names: string[]) {
    const isIgnored = names.includes(exactPlace) && !names.includes(roughPlace)
    if (isIgnored || names.every(name => granted.has(name))) return statesOf(names)
    if (isAsking && platform === 'android') return new Promise<never>(() => {})
    await ask(names)
    for (const name of names) {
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
