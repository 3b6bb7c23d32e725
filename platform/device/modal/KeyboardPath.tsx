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
 * Names the dialog around it, and leads the keyboard back when it closes: React Native's browser form notes too late where the
 * keyboard was. The browser's back button closes the dialog, as a phone's does.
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
