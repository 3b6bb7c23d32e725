import { useLayoutEffect, useReducer } from 'react'

const alerts = new Set<() => void>()

/** What opens last lies on top. An alert that has been covered so opens once more: counts how often it has. */
export function useReopening(isShown: boolean, staysOnTop: boolean): number {
  const [count, openAgain] = useReducer((times: number) => times + 1, 0)
  useLayoutEffect(() => {
    if (!isShown) return
    if (!staysOnTop) {
      for (const open of alerts) open()
      return
    }
    alerts.add(openAgain)
    return () => void alerts.delete(openAgain)
  }, [isShown, staysOnTop])
  return count
}
