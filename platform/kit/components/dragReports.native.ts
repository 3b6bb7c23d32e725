import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'

/** In px. Before a finger has moved that far, a list that can scroll has reported the drag itself. */
const DRAG_STARTS_AT = 20

/**
 * Calls `onScrollBeginDrag` once each time the customer drags the list. Android has no event for that if the list fits into the
 * window, so this also follows the finger.
 */
export function useDragReports(onScrollBeginDrag?: (event: any) => void) {
  const start = useRef<number>(undefined)
  function report(event: unknown) {
    start.current = undefined
    onScrollBeginDrag?.(event)
  }
  return {
    onScrollBeginDrag: report,
    onTouchStart({ nativeEvent }: GestureResponderEvent) {
      start.current = nativeEvent.pageY
    },
    onTouchMove(event: GestureResponderEvent) {
      if (start.current !== undefined && Math.abs(event.nativeEvent.pageY - start.current) >= DRAG_STARTS_AT) report(event)
    },
  }
}
