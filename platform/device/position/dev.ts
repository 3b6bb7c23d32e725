import { addControl } from '@app/device/dev'
import type { Position } from './types'

export type { Position } from './types'

type Coordinates = { latitude: number; longitude: number }

/** With `fail` no position is found. */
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
