import { useLayoutEffect, useReducer } from 'react'

const alerts = new Set<() => void>()

/** Keeps an alert in front of modals that open later, by opening it again. Use the returned number as the alert's `key`. */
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
