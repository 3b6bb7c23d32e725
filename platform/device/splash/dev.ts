import { addControl } from '@app/device/dev'

/** The first picture of the app: held from the entry on, and taken away once there is a screen to see. */
export type Splash = { keep(): void; hide(): void }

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
