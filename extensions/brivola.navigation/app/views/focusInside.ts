import { lastFocus } from '@app/device/focus'
import { useLayoutEffect, useRef } from 'react'
import type { View } from 'react-native'

/** Keyboard and screen reader go to what opens, and back to where they were when it closes. */
export function useFocusInside(isCovered: boolean, isOpenedLater: boolean) {
  const place = useRef<View>(null)
  const isOpened = useRef(!isOpenedLater)
  useLayoutEffect(() => {
    if (isCovered) return
    const element = place.current as unknown as HTMLElement
    const next = isOpened.current ? lastFocus(element) : element
    if (!element.contains(document.activeElement)) next?.focus({ preventScroll: true })
    isOpened.current = true
  }, [isCovered])
  return place
}

/** A whole screen with a ring around it tells nobody anything. */
export const withoutRing: object = { outlineStyle: 'none' }
