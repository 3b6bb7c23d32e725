import { lastFocus, nameDialog } from '@app/device/focus'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'

const unseen = { display: 'none' } as const

/**
 * Names the dialog around it, and leads the keyboard back when it closes: React Native's browser form notes too late where the
 * keyboard was.
 */
export function KeyboardPath() {
  const place = useRef<View>(null)
  const [opener] = useState(() => lastFocus())
  useEffect(() => {
    nameDialog((place.current as unknown as HTMLElement).closest('[aria-modal]')!, opener)
    return () => lastFocus()?.focus({ preventScroll: true })
  }, [opener])
  return <View ref={place} style={unseen} />
}
