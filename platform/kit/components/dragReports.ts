import { useEffect, useEffectEvent, useRef } from 'react'

const scrollKeys = new Set(['ArrowDown', 'ArrowUp', 'PageDown', 'PageUp', 'Home', 'End', ' '])

/** Movements closer together than this belong to one drag. */
const pause = 250

/** In the browser a turn of the wheel, a touch that moves and a scrolling key stand for a drag, which nothing else reports there. */
export function useDragReports(onScrollBeginDrag?: (event: any) => void) {
  const lastMove = useRef(Number.NEGATIVE_INFINITY)
  const report = (event: any) => {
    const now = performance.now()
    if (now - lastMove.current > pause) onScrollBeginDrag?.(event)
    lastMove.current = now
  }
  const reportKey = useEffectEvent(report)
  const isWanted = Boolean(onScrollBeginDrag)

  // The key goes to whatever has the focus, which seldom is the list that scrolls.
  useEffect(() => {
    if (!isWanted) return undefined
    const onKey = (event: KeyboardEvent) => {
      if (scrollKeys.has(event.key) && !isTypedInto(event.target)) reportKey(event)
    }
    document.addEventListener('keydown', onKey)
    return () => document.removeEventListener('keydown', onKey)
  }, [isWanted])

  return isWanted ? { onWheel: report, onTouchMove: report } : {}
}

const isTypedInto = (target: EventTarget | null) =>
  target instanceof HTMLElement && (target.isContentEditable || ['INPUT', 'TEXTAREA', 'SELECT'].includes(target.tagName))
