import { useEffect, useEffectEvent, useRef } from 'react'

const scrollKeys = new Set(['ArrowDown', 'ArrowUp', 'PageDown', 'PageUp', 'Home', 'End', ' '])

/** Milliseconds. A movement after a longer pause counts as a new drag. */
const pause = 250

/** Calls `onScrollBeginDrag` when the customer uses the wheel, a finger or a key to scroll. Browsers have no event for that. */
export function useDragReports(onScrollBeginDrag?: (event: any) => void) {
  const lastMove = useRef(Number.NEGATIVE_INFINITY)
  const report = (event: any) => {
    const now = performance.now()
    if (now - lastMove.current > pause) onScrollBeginDrag?.(event)
    lastMove.current = now
  }
  const reportKey = useEffectEvent(report)
  const hasListener = Boolean(onScrollBeginDrag)

  // Listens on the whole document: keys are sent to the focused element, which is rarely inside the list.
  useEffect(() => {
    if (!hasListener) return undefined
    const onKey = (event: KeyboardEvent) => {
      if (scrollKeys.has(event.key) && !isTypedInto(event.target)) reportKey(event)
    }
    document.addEventListener('keydown', onKey)
    return () => document.removeEventListener('keydown', onKey)
  }, [hasListener])

  return hasListener ? { onWheel: report, onTouchMove: report } : {}
}

const isTypedInto = (target: EventTarget | null) =>
  target instanceof HTMLElement && (target.isContentEditable || ['INPUT', 'TEXTAREA', 'SELECT'].includes(target.tagName))
