import { useCallback, useRef } from 'react'

const QUIET_MS = 1000

/**
 * Passes each code on only once, until the camera has seen no code for a second. A busy handler returns `false`, and gets the code
 * again with the next read.
 */
export function useFirstRead<Read extends { data: string }>(handler?: (read: Read) => unknown): (read: Read) => void {
  const lastReadAt = useRef(Number.NEGATIVE_INFINITY)
  const handled = useRef(new Set<string>())
  const latest = useRef(handler)
  latest.current = handler
  return useCallback(read => {
    const now = performance.now()
    if (now - lastReadAt.current >= QUIET_MS) handled.current.clear()
    lastReadAt.current = now
    if (handled.current.has(read.data)) return
    if (latest.current?.(read) !== false) handled.current.add(read.data)
  }, [])
}
