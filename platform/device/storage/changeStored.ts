import { storage } from '@app/device/storage'
import { runExclusively } from '@app/device/turns'

/** Reads an entry's JSON value. Returns null if it is missing or unreadable. Rejects if the storage fails. */
export async function readStored(key: string): Promise<unknown> {
  const text = await storage.getItem(key)
  try {
    return JSON.parse(text ?? 'null')
  } catch {
    return null
  }
}

/**
 * Changes an entry's JSON value based on its current one, which another browser tab may have written. Returns the new value. If
 * the storage fails, rejects without changing anything.
 */
export const changeStored = <Value>(key: string, change: (stored: unknown) => Value): Promise<Value> =>
  runExclusively(key, async () => {
    const value = change(await readStored(key))
    await storage.setItem(key, JSON.stringify(value))
    return value
  })
