import type { DynamicLinks } from './dev'

const listeners = new Set<(url: string) => void>()

/** Passes links to the running app. In browsers, only the development server and end-to-end tests send such links. */
export const linksForRunningApp = {
  open(url: string) {
    for (const listener of [...listeners]) listener(url)
  },
  on(listener: (url: string) => void): () => void {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
}

/**
 * Links that lead new customers to the app store, and open their target after the installation. They don't work at present,
 * because the service behind them was shut down. To use another service, connect it here.
 */
export const dynamicLinks: DynamicLinks = { initial: async () => null, on: () => () => {} }
