import { backButton } from '@app/device/back-button'
import { lastFocus, nameDialog } from '@app/device/focus'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'

const unseen = { display: 'none' } as const

interface KeyboardPathProps {
  isOpen: boolean
  close?: () => void
}

/**
 * Gives the surrounding dialog a name, and returns the focus when it closes. react-native-web notes the focused element too late
 * to do that itself. The browser's back button closes the dialog, as on phones.
 */
export function KeyboardPath(props: KeyboardPathProps) {
  const place = useRef<View>(null)
  const latest = useRef(props)
  latest.current = props
  const [opener] = useState(() => lastFocus())
  useEffect(() => {
    nameDialog((place.current as unknown as HTMLElement).closest('[aria-modal]')!, opener)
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
  return <View ref={place} style={unseen} />
}
