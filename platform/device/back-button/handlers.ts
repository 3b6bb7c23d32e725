import type { BackHandler } from './dev'

interface Entry {
  run: BackHandler
  isOnTop: boolean
}

let handlers: Entry[] = []

/** The same function may be added several times. Each returned function only removes its own entry. */
function add(entry: Entry): () => void {
  handlers.push(entry)
  return () => {
    handlers = handlers.filter(other => other !== entry)
  }
}
export const addHandler = (run: BackHandler) => add({ run, isOnTop: false })
export const addOnTop = (run: BackHandler) => add({ run, isOnTop: true })

/** Calls the handlers until one of them handles the press. */
export function pressBack(): boolean {
  const latestFirst = [...handlers].reverse()
  const inOrder = [...latestFirst.filter(({ isOnTop }) => isOnTop), ...latestFirst.filter(({ isOnTop }) => !isOnTop)]
  return inOrder.some(({ run }) => run())
}
