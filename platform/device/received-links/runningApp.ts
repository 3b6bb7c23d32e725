import type { DynamicLinks } from './dev'

const listeners = new Set<(url: string) => void>()

/** Links for the running app that do not come from the system: the stand-in of `push` brings them. */
export const linksForRunningApp = {
  open(url: string) {
    for (const listener of [...listeners]) listener(url)
  },
  on(listener: (url: string) => void): () => void {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
}

/** The public service for links that survive an installation has ended; another one would be put in here. */
export const dynamicLinks: DynamicLinks = { initial: async () => null, on: () => () => {} }
