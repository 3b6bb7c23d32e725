import type { Splash } from './dev'

export type { Splash } from './dev'

export const splash: Splash = {
  // The page itself shows it, before any code is there.
  keep: () => {},
  hide: () => document.getElementById('splash')?.remove(),
}
