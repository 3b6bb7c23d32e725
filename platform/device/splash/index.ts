import type { Splash } from './dev'

export type { Splash } from './dev'

export const splash: Splash = {
  // Not needed: the page shows the splash screen before any code is loaded.
  keep: () => {},
  hide: () => document.getElementById('splash')?.remove(),
}
