import { useLayoutEffect, useReducer } from 'react'

const alerts = new Set<() => void>()

/**
 * Reopens an alert when another modal has covered it, because the latest modal is always on top. Returns how often it was
 * reopened, for use as a `key`.
 */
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
