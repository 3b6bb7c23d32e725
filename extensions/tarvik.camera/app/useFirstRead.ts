import { useCallback, useRef } from 'react'

const QUIET_MS = 1000

/** Debounces reads: a code that stays in front of the camera is passed on once. */
export function useFirstRead<Read>(handler?: (read: Read) => void): (read: Read) => void {
  const lastReadAt = useRef(Number.NEGATIVE_INFINITY)
  const latest = useRef(handler)
  latest.current = handler
  return useCallback(read => {
    const now = performance.now()
    const isFirst = now - lastReadAt.current >= QUIET_MS
    lastReadAt.current = now
    if (isFirst) latest.current?.(read)
  }, [])
}
