import { useCallback, useId, useMemo, useState, useSyncExternalStore } from 'react'

const running = new Map<string, Promise<unknown>>()
const listeners = new Set<() => void>()

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
const tell = () => {
  for (const listener of listeners) listener()
}

/** Runs the task, unless one of the same key is under way: then the caller gets that one's outcome. */
export function oneAtATime<Result>(key: string, task: () => Promise<Result>): Promise<Result> {
  const earlier = running.get(key) as Promise<Result> | undefined
  if (earlier) return earlier
  const run = (async () => task())().finally(() => {
    running.delete(key)
    tell()
  })
  running.set(key, run)
  tell()
  return run
}

export interface Busy {
  isBusy: boolean
  /** Does nothing while an earlier task runs. After a task that gives `'leaving'` the component stays busy. */
  run(task: () => Promise<unknown>): void
}

/**
 * For buttons: a second press does nothing while the first one's task runs.
 * With a key that holds for every component that names it, also for one that was left and opened again.
 */
export function useBusy(key?: string): Busy {
  const own = useId()
  const name = key ?? own
  const isRunning = useSyncExternalStore(subscribe, () => running.has(name))
  const [isLeaving, setLeaving] = useState(false)
  const run = useCallback(
    (task: () => Promise<unknown>) => {
      if (isLeaving || running.has(name)) return
      oneAtATime(name, async () => {
        if ((await task()) === 'leaving') setLeaving(true)
      })
    },
    [name, isLeaving],
  )
  const isBusy = isRunning || isLeaving
  return useMemo(() => ({ isBusy, run }), [isBusy, run])
}
