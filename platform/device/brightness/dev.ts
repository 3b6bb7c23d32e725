import { addControl } from '@app/device/dev'
import type { Brightness } from './types'

declare module '@app/device/dev' {
  interface Dev {
    brightness: { value: number }
  }
}

const control = addControl('brightness', () => ({ value: 0.5 }))

export const brightness: Brightness = {
  get: async () => control.value,
  set: async value => {
    control.value = value
  },
}
