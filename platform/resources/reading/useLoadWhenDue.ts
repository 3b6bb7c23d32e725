import { useEffect, useEffectEvent, useRef } from 'react'

const nothing = {}

/** Calls `load` on mount, for each new `key`, and when `isDue` becomes true. `isNewVisit` is true in the first two cases. */
export function useLoadWhenDue(key: unknown, isDue: boolean, load: (isNewVisit: boolean) => unknown): void {
  const visited = useRef<unknown>(nothing)
  const visit = useEffectEvent(load)
  useEffect(() => {
    const isNewVisit = visited.current !== key
    visited.current = key
    if (isNewVisit || isDue) visit(isNewVisit)
  }, [key, isDue])
}
