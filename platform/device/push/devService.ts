import { dev } from '@app/device/dev'
import type { RemoteMessage } from './dev'

/** What the development server hands to a device. */
export type Entry = { how: 'foreground' | 'tap' | 'initial'; message: RemoteMessage } | { how: 'link'; url: string }

async function ask(token: string, isStart: boolean): Promise<Entry | null> {
  const response = await fetch(`${dev.server}/dev/push/next?token=${encodeURIComponent(token)}${isStart ? '&start=1' : ''}`)
  if (response.status === 204) return null
  if (!response.ok) throw new Error(`The development server answered ${response.status}`)
  return response.json()
}

/**
 * Waits at the development server for as long as the app runs, and hands on what comes.
 * The first request only asks what started the app, and is answered at once: `onStarted` then tells.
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
      // The server is being restarted.
      onStarted()
      await new Promise(resolve => setTimeout(resolve, 2000))
    }
  }
}
