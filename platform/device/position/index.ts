import { withTimeout } from '@app/device/with-timeout'
import type { Position } from './dev'

export type { DevicePosition, Position } from './dev'

const readNow = (options: PositionOptions) =>
  new Promise<GeolocationPosition>((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject, options))

export const position: Position = {
  servicesOn: async () => 'geolocation' in navigator,
  async read({ accuracy = 'high', timeout = 15_000, maxAge = 0 } = {}) {
    const { coords } = await withTimeout(timeout, readNow({ enableHighAccuracy: accuracy === 'high', maximumAge: maxAge }))
    return { coords: { latitude: coords.latitude, longitude: coords.longitude } }
  },
}
