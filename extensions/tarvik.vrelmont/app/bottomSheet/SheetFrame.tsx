import { useLayoutEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { keepKeyboard } from './keepKeyboard'
import type { SheetFrameProps } from './sheetFrameProps'

/** Keeps the keyboard and screen readers out of a closed sheet, which lies below the screen's edge, and inside an open one. */
export function SheetFrame({ isOpen, close, zIndex, children }: SheetFrameProps) {
  const frame = useRef<View>(null)
  const latestClose = useRef(close)
  latestClose.current = close
  useLayoutEffect(() => {
    const element = frame.current as unknown as HTMLElement
    if (isOpen) return keepKeyboard(element, () => latestClose.current())
    element.inert = true
    return undefined
  }, [isOpen])
  return (
    <View ref={frame} pointerEvents="box-none" style={[StyleSheet.absoluteFill, { zIndex }]}>
      {children}
    </View>
  )
}
