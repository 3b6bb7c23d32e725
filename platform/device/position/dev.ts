import { addControl } from '@app/device/dev'

export type Position = {
  /** Returns whether location services are turned on in the device's settings. */
  servicesOn(): Promise<boolean>
  /**
   * Returns the device's position. Rejects without the permission, or if no position is found within `timeout` milliseconds (by
   * default 15 s). With `maxAge`, a position that was found in the last `maxAge` milliseconds is returned at once.
   */
  read(options?: ReadOptions): Promise<DevicePosition>
}

export type DevicePosition = { coords: Coordinates }

type ReadOptions = {
  accuracy?: 'low' | 'high'
  timeout?: number
  maxAge?: number
  /** If false, Android doesn't ask customers to turn on its location service. */
  mayAsk?: boolean
}

type Coordinates = { latitude: number; longitude: number }

/** For tests. While `fail` is true, no position is found. */
type PositionControl = { coords: Coordinates; servicesOn: boolean; fail: boolean; set(coords: Coordinates): void }

declare module '@app/device/dev' {
  interface Dev {
    position: PositionControl
  }
}

const control = addControl('position', () => ({
  coords: { latitude: 48.2082, longitude: 16.3738 },
  servicesOn: true,
  fail: false,
  set(coords) {
    control.coords = coords
  },
}))

export const position: Position = {
  servicesOn: async () => control.servicesOn,
  async read() {
    if (control.fail) throw new Error('The position was not found in time')
    return { coords: control.coords }
  },
}
