import type { BackHandler } from './dev'

let handlers: { run: BackHandler }[] = []

/** The same function may be added twice; each adding is taken away by itself. */
export function addHandler(run: BackHandler): () => void {
  const entry = { run }
  handlers.push(entry)
  return () => {
    handlers = handlers.filter(other => other !== entry)
  }
}

/** Asks the handlers, the latest first, until one takes the press. */
export function pressBack(): boolean {
  return [...handlers].reverse().some(handler => handler.run())
}
