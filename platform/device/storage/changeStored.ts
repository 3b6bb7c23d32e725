import { storage } from '@app/device/storage'
import { runExclusively } from '@app/device/turns'

/**
 * Reads an entry, and parses its JSON. Returns null if the entry is missing or isn't valid JSON. Rejects if the storage fails.
 */
export async function readStored(key: string): Promise<unknown> {
  const text = await storage.getItem(key)
  try {
    return JSON.parse(text ?? 'null')
  } catch {
    return null
  }
}

/**
 * Reads an entry's JSON value, changes it and stores it. Meanwhile, other browser tabs can't change the entry. Returns the new
 * value. If the storage fails, rejects and leaves the entry as it was.
 */
export const changeStored = <Value>(key: string, change: (stored: unknown) => Value): Promise<Value> =>
  runExclusively(key, async () => {
    const value = change(await readStored(key))
    await storage.setItem(key, JSON.stringify(value))
    return value
  })
