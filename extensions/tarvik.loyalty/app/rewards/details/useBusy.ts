import { useCallback, useMemo, useSyncExternalStore } from 'react'
import type { Id } from '../../records'

export interface Busy {
  isBusy: boolean
  /** Does nothing while an earlier task runs: points are spent once. */
  run(task: () => Promise<unknown>): void
}

const running = new Set<string>()
const listeners = new Set<() => void>()

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
function mark(key: string, isRunning: boolean) {
  if (isRunning) running.add(key)
  else running.delete(key)
  for (const listener of listeners) listener()
}

/** One task at a time for each reward, also when its screen is left and opened again while the server is slow. */
export function useBusy(rewardId: Id = ''): Busy {
  const key = String(rewardId)
  const isBusy = useSyncExternalStore(subscribe, () => running.has(key))
  const run = useCallback(
    (task: () => Promise<unknown>) => {
      if (running.has(key)) return
      mark(key, true)
      task().finally(() => mark(key, false))
    },
    [key],
  )
  return useMemo(() => ({ isBusy, run }), [isBusy, run])
}
