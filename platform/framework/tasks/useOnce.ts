import { useEffect, useEffectEvent } from 'react'

/** Runs a task once, when the component mounts. */
export function useOnce(task: () => unknown): void {
  const start = useEffectEvent(task)
  useEffect(() => void start(), [])
}
