import type { Splash } from './types'

export type { Splash } from './types'

export const splash: Splash = {
  // The page itself shows it, before any code is there.
  keep: () => {},
  hide: () => document.getElementById('splash')?.remove(),
}
