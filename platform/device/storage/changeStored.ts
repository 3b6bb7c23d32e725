import { storage } from '@app/device/storage'
import { inTurn } from '@app/device/turns'

/** The JSON value of an entry; nothing readable is `null`. Rejects when the store fails. */
export async function readStored(key: string): Promise<unknown> {
  const text = await storage.getItem(key)
  try {
    return JSON.parse(text ?? 'null')
  } catch {
    return null
  }
}

/**
 * Changes the JSON value of an entry by what it holds now, which another tab of the browser may have written. Gives the new value.
 * Rejects when the store fails, and changes nothing then.
 */
export const changeStored = <Value>(key: string, change: (stored: unknown) => Value): Promise<Value> =>
  inTurn(key, async () => {
    const value = change(await readStored(key))
    await storage.setItem(key, JSON.stringify(value))
    return value
  })
