import { useCallback, useMemo, useRef, useState } from 'react'

export interface Busy {
  isBusy: boolean
  /** Does nothing while an earlier task runs: points are spent once. */
  run(task: () => Promise<unknown>): void
}

export function useBusy(): Busy {
  const [isBusy, setBusy] = useState(false)
  const isRunning = useRef(false)
  const run = useCallback((task: () => Promise<unknown>) => {
    if (isRunning.current) return
    isRunning.current = true
    setBusy(true)
    task().finally(() => {
      isRunning.current = false
      setBusy(false)
    })
  }, [])
  return useMemo(() => ({ isBusy, run }), [isBusy, run])
}
