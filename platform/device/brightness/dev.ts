import { addControl } from '@app/device/dev'

/** The screen's brightness while the app is in front, from 0 to 1; -1 gives the control back to the system. */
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
