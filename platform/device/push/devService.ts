import { dev } from '@app/device/dev'
import type { RemoteMessage } from './dev'

/** A message or link that the development server sends to a device. */
export type Entry = { how: 'foreground' | 'tap' | 'initial'; message: RemoteMessage } | { how: 'link'; url: string }

async function ask(token: string, isStart: boolean): Promise<Entry | null> {
  const response = await fetch(`${dev.server}/dev/push/next?token=${encodeURIComponent(token)}${isStart ? '&start=1' : ''}`)
  if (response.status === 204) return null
  if (!response.ok) throw new Error(`The development server answered ${response.status}`)
  return response.json()
}

/**
 * Waits for entries from the development server while the app runs. The first request only asks what has started the app, and is
 * answered at once. Then `onStarted` is called.
 */
export async function waitForEntries(token: () => Promise<string>, onEntry: (entry: Entry) => void, onStarted: () => void) {
  let isStart = true
  while (dev.server) {
    try {
      const entry = await ask(await token(), isStart)
      if (entry) onEntry(entry)
      if (!entry || entry.how === 'initial') isStart = false
      if (!isStart) onStarted()
    } catch {
      // The development server is restarting.
      onStarted()
      await new Promise(resolve => setTimeout(resolve, 2000))
    }
  }
}
