import { platform } from '@app/device/platform'
import { announce } from '@app/kit'
import { useEffect, useEffectEvent, useRef } from 'react'
import { AccessibilityInfo, View } from 'react-native'
import { useBackToClose } from '../useBackToClose'
import { frameStyle, type SheetFrameProps } from './sheetFrameProps'

/** Time in which a sheet slides in. */
const OPENING_MS = 600

/**
 * Keeps screen readers inside the sheet while it is open. Hides a closed sheet from them, because it is still rendered, below the
 * screen's edge.
 */
export function SheetFrame({ isOpen, title, close, children }: SheetFrameProps) {
  const frame = useRef<View>(null)
  useBackToClose(isOpen, close)
  const sayTitle = useEffectEvent(() => title && announce(title))
  useEffect(() => {
    if (!isOpen) return undefined
    // TalkBack can't be moved to the frame, because it has no text of its own.
    if (platform.os === 'android') return void sayTitle()
    // Moves VoiceOver to the sheet's first element. Otherwise, it stays on the button that opened the sheet.
    const timer = setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(frame.current!, 'focus'), OPENING_MS)
    return () => clearTimeout(timer)
  }, [isOpen])
  return (
    <View
      ref={frame}
      pointerEvents="box-none"
      accessibilityElementsHidden={!isOpen}
      importantForAccessibility={isOpen ? 'auto' : 'no-hide-descendants'}
      accessibilityViewIsModal={isOpen}
      onAccessibilityEscape={close}
      style={frameStyle}
    >
      {children}
    </View>
  )
}
