import { backButton } from '@app/device/back-button'
import { lastButton, lastFocus, nameDialog } from '@app/device/focus'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { View } from 'react-native'

const hidden = { display: 'none' } as const

interface DialogAccessibilityProps {
  isOpen: boolean
  takesFocus: boolean
  close?: () => void
}

/**
 * Makes the surrounding dialog accessible in browsers: screen readers say its name, the back button closes it, and afterwards the
 * keyboard focus returns to where it was.
 */
export function DialogAccessibility(props: DialogAccessibilityProps) {
  const view = useRef<View>(null)
  const latest = useRef(props)
  latest.current = props
  const [opener] = useState(lastButton)
  useEffect(() => {
    nameDialog((view.current as unknown as HTMLElement).closest('[aria-modal]')!, opener)
    return () => lastFocus()?.focus({ preventScroll: true })
  }, [opener])
  const { takesFocus } = props
  useLayoutEffect(() => {
    if (!takesFocus) return
    const layer = (view.current as unknown as HTMLElement).closest<HTMLElement>('body > *')!
    layer.inert = false
    // react-native-web keeps the focus inside the dialog until it has faded out. Without this, it would take the focus from a field
    // that customers have already tapped, or from the first field of the next screen.
    return () => {
      layer.inert = true
    }
  }, [takesFocus])
  // When a dialog closes, react-native-web returns the focus to the element that had it when the dialog opened, even if customers have
  // moved on. Removing the focus first prevents that.
  useLayoutEffect(() => (document.activeElement as HTMLElement | null)?.blur(), [])
  useEffect(
    () =>
      backButton.onTop(() => {
        const { isOpen, close } = latest.current
        if (isOpen) close?.()
        return isOpen
      }),
    [],
  )
  return <View ref={view} style={hidden} />
}
