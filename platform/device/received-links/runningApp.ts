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
