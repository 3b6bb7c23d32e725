import { platform } from '@app/device/platform'
import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react'

/** Time after which even the slowest closing modal has disappeared. */
const GONE_MS = 600

/**
 * A queue of modals that want to open above the same screen, or above the same open modal. Only the first one is shown. When it
 * has disappeared, the next one follows.
 */
class Turns {
  private readonly queue: (() => void)[] = []
  /** The queue of modals that want to open above the open modal of this queue. */
  above?: Turns

  /**
   * Adds a modal to the queue. Calls `show` when the modal may open. Returns a function to call when the modal closes, or no
   * longer wants to open.
   */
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

/** `above` is the queue of modals that open directly above the app. It exists while the app is mounted. */
const device: { above?: Turns } = {}

/** Wraps the app, or the content of a modal. Modals inside have their own queue, so they don't wait for modals below this one. */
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

/** Returns the queue of the modal that is in front of all others, or of the app if no modal is open. */
export function topmostTurns(): Turns | undefined {
  let turns = device.above
  while (turns?.above) turns = turns.above
  return turns
}

/** True on iPhones. They can only show one modal above the same screen, and ignore another one that opens too early. */
export const needsTurns = () => platform.os === 'ios' && !platform.browser

/** Returns whether a modal may be shown now. `isWanted` is true while it should be open. */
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
