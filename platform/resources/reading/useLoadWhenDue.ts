import { useEffect, useEffectEvent, useRef } from 'react'

const nothing = {}

/** Loads once for each new `key`, the first included, and again each time that what was loaded becomes due. */
export function useLoadWhenDue(key: unknown, isDue: boolean, load: (isNewVisit: boolean) => unknown): void {
  const visited = useRef<unknown>(nothing)
  const visit = useEffectEvent(load)
  useEffect(() => {
    const isNewVisit = visited.current !== key
    visited.current = key
    if (isNewVisit || isDue) visit(isNewVisit)
  }, [key, isDue])
}
