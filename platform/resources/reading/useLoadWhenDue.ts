import { useEffect, useEffectEvent, useRef } from 'react'

const nothing = {}

/** Calls `load` on mount and whenever `key` changes, with `isNewVisit` = true. Also calls it when `isDue` becomes true. */
export function useLoadWhenDue(key: unknown, isDue: boolean, load: (isNewVisit: boolean) => unknown): void {
  const visited = useRef<unknown>(nothing)
  const visit = useEffectEvent(load)
  useEffect(() => {
    const isNewVisit = visited.current !== key
    visited.current = key
    if (isNewVisit || isDue) visit(isNewVisit)
  }, [key, isDue])
}
