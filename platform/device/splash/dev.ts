import { addControl } from '@app/device/dev'

/** The splash screen, which is visible until the app's first screen is ready. */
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
