import { platform } from '@app/device/platform'
import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react'

/** The longest time that a modal takes to close. */
const CLOSING_MS = 600

/** The modals that open on top of the same screen or modal. Only one of them is shown at a time. */
class ModalQueue {
  private readonly modals: (() => void)[] = []
  /** The queue for modals on top of the open one. Undefined if none is open. */
  above?: ModalQueue

  /**
   * Adds a modal, and calls `show` when it is its turn. Call the returned function when the modal closes or is no longer needed.
   */
  add(show: () => void): (closingMs?: number) => void {
    this.modals.push(show)
    if (this.modals[0] === show) show()
    return (closingMs = CLOSING_MS) => {
      if (this.modals[0] === show) setTimeout(() => this.next(), closingMs)
      else this.modals.splice(this.modals.indexOf(show), 1)
    }
  }

  isEmpty(): boolean {
    return this.modals.length === 0
  }

  private next() {
    this.modals.shift()
    this.modals[0]?.()
  }
}

const CurrentQueue = createContext<ModalQueue | undefined>(undefined)

/** Contains the queue for modals on top of the app's screens, once the app is mounted. */
const app: { above?: ModalQueue } = {}

/** Provides a queue of modals. The app has one, and each modal has one, so that modals can open on top of each other. */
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

/** Returns whether a modal or sheet is open on top of this modal. Always false where modals needn't queue. */
export const useIsBelowModal = () => useContext(CurrentQueue)?.above?.isEmpty() === false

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
