import { useEffect, useEffectEvent, useRef } from 'react'

const nothing = {}

/** Calls `load(true)` on mount and when `key` changes, and `load(false)` when `isDue` becomes true. */
export function useLoadWhenDue(key: unknown, isDue: boolean, load: (isNewVisit: boolean) => unknown): void {
  const visited = useRef<unknown>(nothing)
  const visit = useEffectEvent(load)
  useEffect(() => {
    const isNewVisit = visited.current !== key
    visited.current = key
    if (isNewVisit || isDue) visit(isNewVisit)
  }, [key, isDue])
}
