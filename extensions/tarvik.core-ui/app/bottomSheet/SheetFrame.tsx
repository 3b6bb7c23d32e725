import { lastButton, lastFocus, nameDialog } from '@app/device/focus'
import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import { useBackToClose } from '../useBackToClose'
import { frameStyle, type SheetFrameProps } from './sheetFrameProps'

/**
 * Keeps the Tab key and screen readers inside the sheet while it is open. Hides a closed sheet from them, because it is still
 * rendered, below the screen's edge.
 */
export function SheetFrame({ isOpen, close, children }: SheetFrameProps) {
  const frame = useRef<View>(null)
  const leave = useEffectEvent(close)
  useBackToClose(isOpen, close)
  useLayoutEffect(() => {
    const element = frame.current as unknown as HTMLElement
    if (isOpen) return trapFocus(element, () => leave())
    element.inert = true
    // Scrolls the sheet back, because customers can't. The browser may have scrolled it to show a focused field.
    for (const box of element.children) box.scrollTop = 0
    return undefined
  }, [isOpen])
  return (
    <View ref={frame} role={isOpen ? 'dialog' : undefined} aria-modal={isOpen} pointerEvents="box-none" style={frameStyle}>
      {children}
    </View>
  )
}

const FOCUSABLE = 'button, input, a[href], [tabindex="0"]'

/**
 * Moves the focus into the element, and keeps the Tab key from moving it out again. Escape calls `close`. Returns a function that
 * moves the focus back to where it was.
 */
function trapFocus(element: HTMLElement, close: () => void): () => void {
  const focusable = () => [...element.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(({ tabIndex }) => tabIndex === 0)

  function handleEscape(event: KeyboardEvent) {
    if (event.key !== 'Escape') return
    // Otherwise, Escape would also close a dialog that contains the sheet.
    event.stopPropagation()
    close()
  }
  function handleTab(event: KeyboardEvent) {
    if (event.key !== 'Tab') return
    const [first, last] = [focusable()[0], focusable().at(-1)]
    if (document.activeElement !== (event.shiftKey ? first : last)) return
    event.preventDefault()
    ;(event.shiftKey ? last : first)?.focus()
  }
  element.inert = false
  nameDialog(element, lastButton())
  element.addEventListener('keydown', handleTab)
  element.addEventListener('keyup', handleEscape)
  // The sheet slides in by itself, so the browser must not scroll to the focused element.
  focusable()[0]?.focus({ preventScroll: true })
  return () => {
    element.removeEventListener('keydown', handleTab)
    element.removeEventListener('keyup', handleEscape)
    const hadFocus = element.contains(document.activeElement)
    element.inert = true
    // Another field may open the same sheet.
    element.removeAttribute('aria-label')
    if (hadFocus) lastFocus()?.focus({ preventScroll: true })
  }
}
