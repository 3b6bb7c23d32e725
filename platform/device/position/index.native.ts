import { withTimeout } from '@app/device/with-timeout'
import type { Position } from './dev'

export type { DevicePosition, Position } from './dev'

/** The package is only loaded when it is first needed, so that it doesn't slow down the app's start. */
const library = () => import('expo-location')

export const position: Position = {
  servicesOn: async () => (await library()).hasServicesEnabledAsync(),
  async read({ accuracy = 'high', timeout = 15_000, maxAge = 0, mayAsk = true } = {}) {
    const known = maxAge ? await (await library()).getLastKnownPositionAsync({ maxAge }) : null
    const { coords } = known ?? (await withTimeout(timeout, readNow(accuracy, mayAsk)))
    return { coords: { latitude: coords.latitude, longitude: coords.longitude } }
  },
}

async function readNow(accuracy: 'low' | 'high', mayAsk: boolean) {
  const Location = await library()
  return Location.getCurrentPositionAsync({
    // About 100 m. On iPhones, `Low` would be a kilometre, too far for the order of shops.
    accuracy: accuracy === 'high' ? Location.Accuracy.High : Location.Accuracy.Balanced,
    mayShowUserSettingsDialog: mayAsk,
  })
}
