import { useCallback, useEffect, useRef } from 'react'

/** A screen or a list must have come to rest before the keyboard comes in. */
const DELAY_MS = 100

/** For a field that takes the focus when its screen opens, and again when told to. */
export function useLateFocus() {
  const input = useRef<{ focus(): void }>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const focus = useCallback(() => {
    timer.current = setTimeout(() => input.current?.focus(), DELAY_MS)
  }, [])
  useEffect(() => {
    focus()
    return () => clearTimeout(timer.current)
  }, [focus])
  return { input, focus }
}
