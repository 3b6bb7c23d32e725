import { useLayoutEffect, useReducer } from 'react'

const alerts = new Set<() => void>()

/**
 * Keeps an alert on top. The system always shows the latest modal in front, so when another modal opens, the alert is closed and
 * opened again. Returns how often that has happened. Use the number as the alert's `key`.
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
