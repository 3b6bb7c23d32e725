import { addControl } from '@app/device/dev'

export type Position = {
  /** True if location services are turned on in the device's settings. */
  servicesOn(): Promise<boolean>
  /**
   * Rejects without the permission, and after `timeout` (default: 15 s). `maxAge` allows a recent known position, in
   * milliseconds.
   */
  read(options?: ReadOptions): Promise<DevicePosition>
}

export type DevicePosition = { coords: Coordinates }

type ReadOptions = { accuracy?: 'low' | 'high'; timeout?: number; maxAge?: number }

type Coordinates = { latitude: number; longitude: number }

/** If `fail` is true, no position is found. */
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
