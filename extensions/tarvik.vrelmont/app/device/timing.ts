import { appState } from '@app/device/app-state'
import { storage } from '@app/device/storage'
import { useEffect, useEffectEvent, useState } from 'react'

export const delay = (seconds: number): Promise<void> => new Promise(resolve => setTimeout(resolve, seconds * 1000))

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
