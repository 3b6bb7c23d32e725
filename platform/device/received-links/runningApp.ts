import type { DynamicLinks } from './dev'

const listeners = new Set<(url: string) => void>()

/** Passes on links that don't come from the system, but from the stand-in of `push`. */
export const linksForRunningApp = {
  open(url: string) {
    for (const listener of [...listeners]) listener(url)
  },
  on(listener: (url: string) => void): () => void {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
}

/** The public service for links that survive an installation has been shut down. Connect another one here. */
export const dynamicLinks: DynamicLinks = { initial: async () => null, on: () => () => {} }
