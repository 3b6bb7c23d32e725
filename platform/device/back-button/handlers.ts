import type { BackHandler } from './dev'

interface Entry {
  run: BackHandler
  isOnTop: boolean
}

let handlers: Entry[] = []

/** Returns a function that removes this entry only, even if the same handler was added several times. */
function add(entry: Entry): () => void {
  handlers.push(entry)
  return () => {
    handlers = handlers.filter(other => other !== entry)
  }
}
export const addHandler = (run: BackHandler) => add({ run, isOnTop: false })
export const addOnTop = (run: BackHandler) => add({ run, isOnTop: true })

/** Calls the handlers one after another until one returns true. Returns whether one did. */
export function pressBack(): boolean {
  const latestFirst = [...handlers].reverse()
  const inOrder = [...latestFirst.filter(({ isOnTop }) => isOnTop), ...latestFirst.filter(({ isOnTop }) => !isOnTop)]
  return inOrder.some(({ run }) => run())
}
