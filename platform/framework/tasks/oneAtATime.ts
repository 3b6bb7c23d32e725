import { useCallback, useId, useMemo, useState, useSyncExternalStore } from 'react'

const running = new Map<string, Promise<unknown>>()
const listeners = new Set<() => void>()

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
const notify = () => {
  for (const listener of listeners) listener()
}

/** Runs a task. If a task with the same key is already running, returns the result of that one instead. */
export function oneAtATime<Result>(key: string, task: () => Promise<Result>): Promise<Result> {
  const earlier = running.get(key) as Promise<Result> | undefined
  if (earlier) return earlier
  const run = (async () => task())().finally(() => {
    running.delete(key)
    notify()
  })
  running.set(key, run)
  notify()
  return run
}

export interface Busy {
  isBusy: boolean
  /**
   * Runs a task, unless one is already running. If the task closes the screen, it should return `'leaving'`, so that the button
   * can't be pressed again.
   */
  run(task: () => Promise<unknown>): void
}

/**
 * Prevents a button from running its task twice at the same time. With a `key`, this works even if the customer leaves the screen
 * and comes back.
 */
export function useBusy(key?: string): Busy {
  const ownKey = useId()
  const name = key ?? ownKey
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
