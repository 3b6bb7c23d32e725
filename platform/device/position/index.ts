import * as Location from 'expo-location'
import type { Position } from './types'

export type { Position } from './types'

export const position: Position = {
  servicesOn: () => Location.hasServicesEnabledAsync(),
  async read({ accuracy = 'high', timeout = 15_000, maxAge = 0 } = {}) {
    const known = maxAge ? await Location.getLastKnownPositionAsync({ maxAge }) : null
    const { coords } = known ?? (await within(timeout, readNow(accuracy, maxAge)))
    return { coords: { latitude: coords.latitude, longitude: coords.longitude } }
  },
}

function readNow(accuracy: 'low' | 'high', maximumAge: number) {
  // Browsers get `maximumAge` as well: without it they are content with a position of any age.
  const options = { accuracy: accuracy === 'high' ? Location.Accuracy.High : Location.Accuracy.Low, maximumAge }
  return Location.getCurrentPositionAsync(options)
}

/** The package has no time limit, and indoors a phone may search for minutes. */
function within<T>(milliseconds: number, answer: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('The position was not found in time')), milliseconds)
    answer.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}
