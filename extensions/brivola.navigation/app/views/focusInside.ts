import { lastFocus } from '@app/device/focus'
import { useLayoutEffect, useRef } from 'react'
import type { View } from 'react-native'

/**
 * Moves the focus into an element when it opens or is no longer covered, so that the Tab key and screen readers continue there.
 */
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

/** Hides the focus ring of elements as large as the screen, where it would only be in the way. */
export const withoutRing: object = { outlineStyle: 'none' }
