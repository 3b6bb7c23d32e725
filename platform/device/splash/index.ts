import type { Splash } from './dev'

export type { Splash } from './dev'

export const splash: Splash = {
  // Does nothing, because the web page already contains the splash screen.
  keep: () => {},
  hide: () => document.getElementById('splash')?.remove(),
}
