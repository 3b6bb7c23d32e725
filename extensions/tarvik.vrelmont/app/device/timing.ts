import { appState } from '@app/device/app-state'
import { storage } from '@app/device/storage'
import { useEffect, useEffectEvent, useState } from 'react'

export const delay = (seconds: number): Promise<void> => new Promise(resolve => setTimeout(resolve, seconds * 1000))

/** After waking up, a phone reports "online" a few seconds before requests succeed. */
const CONNECTED_AFTER_S = 3

/** For requests that are sent when customers return to the app. If the first one fails, sends another one a little later. */
export const requestOnReturn = <Answer>(request: () => Promise<Answer>): Promise<Answer> =>
  request().catch(() => delay(CONNECTED_AFTER_S).then(request))

/** Runs the task once per device: not again at the next app start. */
export async function executeOnce(key: string, task: () => void): Promise<void> {
  if ((await storage.getItem(key)) === '1') return
  storage.setItem(key, '1').catch(() => console.warn(`"${key}" could not be stored.`))
  task()
}

export function useIsForeground(): boolean {
  const [isForeground, setForeground] = useState(true)
  useEffect(() => appState.on(state => setForeground(state === 'active')), [])
  return isForeground
}

/**
 * Calls `read` on each render and every second, and returns its result, such as the time left. Only re-renders the component if
 * the result has changed.
 */
export function useTicking<Value extends string | number>(read: () => Value): Value {
  const value = read()
  const [, setValue] = useState(value)
  const tick = useEffectEvent(() => setValue(read()))
  useEffect(() => {
    const timer = setInterval(() => tick(), 1000)
    return () => clearInterval(timer)
  }, [])
  return value
}
