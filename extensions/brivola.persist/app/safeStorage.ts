import { type Storage, storage } from '@app/device/storage'
import { readTexts } from '@app/framework'
import { kindOf } from '@app/resources'
import { makeRoom } from './persistence'

/** Entries that didn't fit into the storage, or are being written right now. */
const unstored = new Map<string, string>()

/** Writes an entry, unless it has been replaced or removed since `setItem` was called. */
async function write(key: string, text: string): Promise<void> {
  if (unstored.get(key) !== text) return
  await storage.setItem(key, text)
  if (unstored.get(key) === text) unstored.delete(key)
}

interface SafeStorage extends Pick<Storage, 'getItem' | 'removeItem' | 'multiGet' | 'getAllKeys'> {
  /** Returns whether there was room for the value in the storage. */
  setItem(key: string, text: string): Promise<boolean>
}

/**
 * Stores values that must not be lost, such as vouchers that the customer has paid for. If the storage is full, copies of the
 * server's data are dropped to make room. If that isn't enough, the value stays in memory and is written once there is room.
 */
export const safeStorage: SafeStorage = {
  async setItem(key, text) {
    unstored.set(key, text)
    try {
      await write(key, text).catch(() => makeRoom(() => write(key, text)))
      return true
    } catch (error) {
      console.warn(`"${key}" could not be stored yet, and is lost if the app closes now: ${kindOf(error)}`)
      return false
    }
  },
  getItem: async key => unstored.get(key) ?? storage.getItem(key),
  removeItem(key) {
    unstored.delete(key)
    return storage.removeItem(key)
  },
  /** Leaves out entries that can't be read. */
  async multiGet(keys) {
    const stored = await readTexts(storage, keys)
    const others = keys.flatMap(key => (unstored.has(key) ? [[key, unstored.get(key)!] as const] : []))
    return [...stored.filter(([key]) => !unstored.has(key)), ...others]
  },
  async getAllKeys() {
    await Promise.all([...unstored].map(([key, text]) => write(key, text).catch(() => undefined)))
    return [...new Set([...(await storage.getAllKeys().catch(() => [])), ...unstored.keys()])]
  },
}
