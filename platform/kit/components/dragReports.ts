import { useEffect, useEffectEvent, useRef } from 'react'

const scrollKeys = new Set(['ArrowDown', 'ArrowUp', 'PageDown', 'PageUp', 'Home', 'End', ' '])

/** Milliseconds. Movements with a shorter pause between them count as one drag. */
const pause = 250

/** Browsers don't report when scrolling begins. Here it begins with the wheel, a moving touch or a scroll key. */
export function useDragReports(onScrollBeginDrag?: (event: any) => void) {
  const lastMove = useRef(Number.NEGATIVE_INFINITY)
  const report = (event: any) => {
    const now = performance.now()
    if (now - lastMove.current > pause) onScrollBeginDrag?.(event)
    lastMove.current = now
  }
  const reportKey = useEffectEvent(report)
  const isWanted = Boolean(onScrollBeginDrag)

  // Listens on the document, because key events go to the focused element, which is rarely the list.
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
