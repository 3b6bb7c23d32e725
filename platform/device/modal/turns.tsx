import { platform } from '@app/device/platform'
import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react'

/** Even the slowest modal has disappeared by then. */
const GONE_MS = 600

/**
 * The modals waiting to open above the same screen or modal. The first one is shown, and the next one after it has disappeared.
 */
class Turns {
  private readonly queue: (() => void)[] = []

  /** Calls `show` when it is this modal's turn. Returns a function to call when the modal closes or no longer waits. */
  take(show: () => void): () => void {
    this.queue.push(show)
    if (this.queue[0] === show) show()
    return () => {
      if (this.queue[0] === show) setTimeout(() => this.next(), GONE_MS)
      else this.queue.splice(this.queue.indexOf(show), 1)
    }
  }

  private next() {
    this.queue.shift()
    this.queue[0]?.()
  }
}

const TurnsHere = createContext<Turns | undefined>(undefined)

/** Wraps the app or a modal's content. Modals inside open above it, without waiting for modals further down. */
export function WindowTurns({ children }: { children: ReactNode }) {
  const [turns] = useState(() => new Turns())
  return <TurnsHere value={turns}>{children}</TurnsHere>
}

/**
 * Tells whether a modal may be shown now. iPhones show only one modal at a time above the same screen, and ignore others that
 * open too early.
 */
export function useTurn(isWanted: boolean): boolean {
  const turns = useContext(TurnsHere)
  const [hasTurn, setTurn] = useState(false)
  const mustAsk = isWanted && turns !== undefined && platform.os === 'ios' && !platform.browser
  useLayoutEffect(() => {
    if (!mustAsk) return
    const leave = turns.take(() => setTurn(true))
    return () => {
      setTurn(false)
      leave()
    }
  }, [turns, mustAsk])
  return isWanted && (hasTurn || !mustAsk)
}
