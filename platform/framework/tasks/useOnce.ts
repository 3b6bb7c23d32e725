import { useEffect, useEffectEvent } from 'react'

/** Runs the task when the component first shows, and never again. */
export function useOnce(task: () => unknown): void {
  const start = useEffectEvent(task)
  useEffect(() => void start(), [])
}
