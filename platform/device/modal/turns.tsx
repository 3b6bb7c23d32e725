import { platform } from '@app/device/platform'
import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react'

/** By then the slowest window has gone. */
const GONE_MS = 600

/** The windows that want to lie above the same one. The first of them shows, the next one once it has gone. */
class Turns {
  private readonly queue: (() => void)[] = []

  /** Calls back when it is its turn. Whoever called calls the result when he needs none any more. */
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

/** The app, or the content of a window: what opens in it lies above it, and has not to wait for windows further down. */
export function WindowTurns({ children }: { children: ReactNode }) {
  const [turns] = useState(() => new Turns())
  return <TurnsHere value={turns}>{children}</TurnsHere>
}

/** Whether a window that is wanted may show. An iPhone shows one above another at a time, and drops those that come too early. */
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
