import { addControl } from '@app/device/dev'
import type { Splash } from './types'

declare module '@app/device/dev' {
  interface Dev {
    splash: { shown: boolean }
  }
}

const control = addControl('splash', () => ({ shown: false }))

export const splash: Splash = {
  keep() {
    control.shown = true
  },
  hide() {
    control.shown = false
  },
}
