import { useCallback, useEffect, useRef } from 'react'

/** Opening the on-screen keyboard earlier would disturb the animation of the screen or list. */
const DELAY_MS = 100

/** For a field that gets the focus when its screen opens, and again whenever `focus` is called. */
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
