import { platform } from '@app/device/platform'
import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react'

/** Even the slowest modal has disappeared by then. */
const GONE_MS = 600

/**
 * The modals waiting to open above the same screen or modal. The first one is shown, and the next one after it has disappeared.
 */
class Turns {
  private readonly queue: (() => void)[] = []
  /** The turns above the modal that is open here. */
  above?: Turns

  /** Calls `show` when it is this modal's turn. Returns a function to call when the modal closes or no longer waits. */
  take(show: () => void): (closingMs?: number) => void {
    this.queue.push(show)
    if (this.queue[0] === show) show()
    return (closingMs = GONE_MS) => {
      if (this.queue[0] === show) setTimeout(() => this.next(), closingMs)
      else this.queue.splice(this.queue.indexOf(show), 1)
    }
  }

  private next() {
    this.queue.shift()
    this.queue[0]?.()
  }
}

const TurnsHere = createContext<Turns | undefined>(undefined)

/** Holds the turns above the app itself, as long as the app is mounted. */
const device: { above?: Turns } = {}

/** Wraps the app or a modal's content. Modals inside open above it, without waiting for modals further down. */
export function WindowTurns({ isOpen = true, children }: { isOpen?: boolean; children: ReactNode }) {
  const below = useContext(TurnsHere) ?? device
  const [turns] = useState(() => new Turns())
  useLayoutEffect(() => {
    if (!isOpen) return
    below.above = turns
    return () => {
      below.above = undefined
    }
  }, [below, turns, isOpen])
  return <TurnsHere value={turns}>{children}</TurnsHere>
}

/** Returns the turns above the modal that covers all others, or above the app if no modal is open. */
export function topmostTurns(): Turns | undefined {
  let turns = device.above
  while (turns?.above) turns = turns.above
  return turns
}

/** iPhones show only one modal at a time above the same screen, and ignore others that open too early. */
export const needsTurns = () => platform.os === 'ios' && !platform.browser

/** Tells whether a modal may be shown now. */
export function useTurn(isWanted: boolean): boolean {
  const turns = useContext(TurnsHere)
  const [hasTurn, setTurn] = useState(false)
  const mustAsk = isWanted && turns !== undefined && needsTurns()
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
