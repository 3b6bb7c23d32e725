import { platform } from '@app/device/platform'
import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react'

/** Time after which even the slowest closing modal has disappeared. */
const CLOSING_MS = 600

/**
 * Modals that wait to open above the same screen, or above the same open modal. Only the first one is shown. When it has
 * disappeared, the next one follows.
 */
class ModalQueue {
  private readonly modals: (() => void)[] = []
  /** The queue for modals on top of this queue's open modal. Undefined if this queue has no open modal. */
  above?: ModalQueue

  /**
   * Adds a modal to the queue. Calls `show` when the modal may open. Returns a function to call when the modal closes, even if
   * it has never opened.
   */
  add(show: () => void): (closingMs?: number) => void {
    this.modals.push(show)
    if (this.modals[0] === show) show()
    return (closingMs = CLOSING_MS) => {
      if (this.modals[0] === show) setTimeout(() => this.next(), closingMs)
      else this.modals.splice(this.modals.indexOf(show), 1)
    }
  }

  private next() {
    this.modals.shift()
    this.modals[0]?.()
  }
}

const CurrentQueue = createContext<ModalQueue | undefined>(undefined)

/** `above` is the queue for modals directly above the app's screens. Undefined until the app is mounted. */
const app: { above?: ModalQueue } = {}

/**
 * Provides a separate queue of modals. There is one around the app and one inside each modal, so that a modal can open inside
 * another one without waiting for it to close.
 */
export function ModalQueueProvider({ isOpen = true, children }: { isOpen?: boolean; children: ReactNode }) {
  const below = useContext(CurrentQueue) ?? app
  const [queue] = useState(() => new ModalQueue())
  useLayoutEffect(() => {
    if (!isOpen) return
    below.above = queue
    return () => {
      below.above = undefined
    }
  }, [below, queue, isOpen])
  return <CurrentQueue value={queue}>{children}</CurrentQueue>
}

/** Returns the queue for a modal that should open above everything else: above the topmost open modal, or above the app. */
export function topmostQueue(): ModalQueue | undefined {
  let queue = app.above
  while (queue?.above) queue = queue.above
  return queue
}

/** True on iPhones. They can only show one modal above the same screen, and ignore another one that opens too early. */
export const needsQueue = () => platform.os === 'ios' && !platform.browser

/** Returns whether a modal may be shown now. On iPhones, it may have to wait until others have closed. */
export function useMayOpen(visible: boolean): boolean {
  const queue = useContext(CurrentQueue)
  const [isFirst, setFirst] = useState(false)
  const mustQueue = visible && queue !== undefined && needsQueue()
  useLayoutEffect(() => {
    if (!mustQueue) return
    const leaveQueue = queue.add(() => setFirst(true))
    return () => {
      setFirst(false)
      leaveQueue()
    }
  }, [queue, mustQueue])
  return visible && (isFirst || !mustQueue)
}
