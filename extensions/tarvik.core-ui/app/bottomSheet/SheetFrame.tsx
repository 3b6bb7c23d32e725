import { lastFocus, nameDialog } from '@app/device/focus'
import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import { useBackToClose } from '../useBackToClose'
import { frameStyle, type SheetFrameProps } from './sheetFrameProps'

/**
 * Hides a closed sheet from the Tab key and screen readers, because it is still rendered, below the screen's edge. Keeps both
 * inside an open sheet.
 */
export function SheetFrame({ isOpen, close, children }: SheetFrameProps) {
  const frame = useRef<View>(null)
  const leave = useEffectEvent(close)
  useBackToClose(isOpen, close)
  useLayoutEffect(() => {
    const element = frame.current as unknown as HTMLElement
    if (isOpen) return keepKeyboard(element, () => leave())
    element.inert = true
    // Focusing a field while the sheet opens can make the browser scroll the sheet's box, and customers couldn't scroll it back.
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
 * releases the focus.
 */
function keepKeyboard(element: HTMLElement, close: () => void): () => void {
  const stops = () => [...element.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(stop => stop.tabIndex === 0)

  function handleEscape(event: KeyboardEvent) {
    if (event.key !== 'Escape') return
    // Otherwise, Escape would also close a dialog that contains the sheet.
    event.stopPropagation()
    close()
  }
  function handleTab(event: KeyboardEvent) {
    if (event.key !== 'Tab') return
    const [first, last] = [stops()[0], stops().at(-1)]
    if (document.activeElement !== (event.shiftKey ? first : last)) return
    event.preventDefault()
    ;(event.shiftKey ? last : first)?.focus()
  }
  element.inert = false
  nameDialog(element, lastFocus())
  element.addEventListener('keydown', handleTab)
  element.addEventListener('keyup', handleEscape)
  // The sheet slides in by itself, so the browser must not scroll to it.
  stops()[0]?.focus({ preventScroll: true })
  return () => {
    element.removeEventListener('keydown', handleTab)
    element.removeEventListener('keyup', handleEscape)
    const hadFocus = element.contains(document.activeElement)
    element.inert = true
    if (hadFocus) lastFocus()?.focus({ preventScroll: true })
  }
}
