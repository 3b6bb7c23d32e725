import { addControl } from '@app/device/dev'

/** The screen's brightness while the app is in the foreground, from 0 to 1. Set it to -1 to restore the system's value. */
export type Brightness = { get(): Promise<number>; set(value: number): Promise<void> }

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
