import type { Position } from './types'

export type { Position } from './types'

/** Loaded with the first question: the start has none. */
const library = () => import('expo-location')

export const position: Position = {
  servicesOn: async () => (await library()).hasServicesEnabledAsync(),
  async read({ accuracy = 'high', timeout = 15_000, maxAge = 0 } = {}) {
    const known = maxAge ? await (await library()).getLastKnownPositionAsync({ maxAge }) : null
    const { coords } = known ?? (await within(timeout, readNow(accuracy, maxAge)))
    return { coords: { latitude: coords.latitude, longitude: coords.longitude } }
  },
}

async function readNow(accuracy: 'low' | 'high', maximumAge: number) {
  const Location = await library()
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
