import { useEffect, useEffectEvent } from 'react'

/** Runs the task once, on mount. */
export function useOnce(task: () => unknown): void {
  const start = useEffectEvent(task)
  useEffect(() => void start(), [])
}
