import { lastFocus, nameDialog } from '@app/device/focus'
import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import { useBackToClose } from '../useBackToClose'
import { frameStyle, type SheetFrameProps } from './sheetFrameProps'

/** Keeps the keyboard and screen readers out of a closed sheet, which lies below the screen's edge, and inside an open one. */
export function SheetFrame({ isOpen, close, children }: SheetFrameProps) {
  const frame = useRef<View>(null)
  const leave = useEffectEvent(close)
  useBackToClose(isOpen, close)
  useLayoutEffect(() => {
    const element = frame.current as unknown as HTMLElement
    if (isOpen) return keepKeyboard(element, () => leave())
    element.inert = true
    // To reach a field while the sheet comes up, the browser may have scrolled its box, which nobody can scroll back.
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

/** Moves the focus into the element and keeps it there until the result is called; Escape asks to close. */
function keepKeyboard(element: HTMLElement, close: () => void): () => void {
  const stops = () => [...element.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(stop => stop.tabIndex === 0)

  function handleEscape(event: KeyboardEvent) {
    if (event.key !== 'Escape') return
    // A dialog around the sheet, which closes when the key is let go, stays open.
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
  // The sheet comes in by itself: the browser must not scroll to it.
  stops()[0]?.focus({ preventScroll: true })
  return () => {
    element.removeEventListener('keydown', handleTab)
    element.removeEventListener('keyup', handleEscape)
    const hadFocus = element.contains(document.activeElement)
    element.inert = true
    if (hadFocus) lastFocus()?.focus({ preventScroll: true })
  }
}
