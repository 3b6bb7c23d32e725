import { backButton } from '@app/device/back-button'
import { lastFocus, nameDialog } from '@app/device/focus'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'

const hidden = { display: 'none' } as const

interface DialogAccessibilityProps {
  isOpen: boolean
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
  const [opener] = useState(() => lastFocus())
  useEffect(() => {
    nameDialog((view.current as unknown as HTMLElement).closest('[aria-modal]')!, opener)
    return () => lastFocus()?.focus({ preventScroll: true })
  }, [opener])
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
