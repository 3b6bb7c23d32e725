import type { BackHandler } from './dev'

interface Entry {
  run: BackHandler
  isOnTop: boolean
}

let handlers: Entry[] = []

/** The same function may be added twice; each adding is taken away by itself. */
function add(entry: Entry): () => void {
  handlers.push(entry)
  return () => {
    handlers = handlers.filter(other => other !== entry)
  }
}
export const addHandler = (run: BackHandler) => add({ run, isOnTop: false })
export const addOnTop = (run: BackHandler) => add({ run, isOnTop: true })

/** Asks the handlers until one takes the press. */
export function pressBack(): boolean {
  const latestFirst = [...handlers].reverse()
  const inOrder = [...latestFirst.filter(({ isOnTop }) => isOnTop), ...latestFirst.filter(({ isOnTop }) => !isOnTop)]
  return inOrder.some(({ run }) => run())
}
