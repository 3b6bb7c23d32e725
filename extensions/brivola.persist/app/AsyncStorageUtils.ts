import { storage } from '@app/device/storage'
import { type AnyValue, kindOf } from '@app/resources'

/** Loaded at startup, because some code reads these values with `getCachedItem` and can't wait for the storage. */
const preloadedKeys = [
  'current_country',
  'disable_guessed_country_alert',
  'persisted_custom_login_screen_key',
  'onbaordingShown',
  'progressive_profiling',
  // Profile data that the customer has sent, but the server hasn't stored
  'answered_in_vain',
  'CUSTOM_CLIENT_ID',
  'USER_DATA',
  'picking_profile_picture',
]

/** The values by key. `null` means that the storage has no such key. */
const cache = new Map<string, unknown>()
/** Counts finished writes by key. If the count changes during a read, the read value is outdated and isn't cached. */
const writes = new Map<string, number>()

const writesOf = (key: string) => writes.get(key) ?? 0
const countWrite = (key: string) => writes.set(key, writesOf(key) + 1)
function parse(key: string, text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    console.debug(`The value of "${key}" is not JSON, so it is read as plain text.`)
    return text
  }
}

async function setItem(key: string, value: unknown): Promise<boolean> {
  try {
    await storage.setItem(key, JSON.stringify(value))
    countWrite(key)
    cache.set(key, value ?? null)
    return true
  } catch (error) {
    console.warn(`"${key}" could not be stored: ${kindOf(error)}`)
    return false
  }
}

async function getItem<T = AnyValue>(key: string, fallback: T | null = null): Promise<T | null> {
  if (cache.has(key)) return getCachedItem(key, fallback)
  const before = writesOf(key)
  try {
    const text = await storage.getItem(key)
    const value = text == null ? null : JSON.parse(text)
    if (writesOf(key) === before) cache.set(key, value)
    return cache.has(key) ? getCachedItem(key, fallback) : (value ?? fallback)
  } catch (error) {
    console.warn(`"${key}" could not be read: ${kindOf(error)}`)
    return fallback
  }
}

function getCachedItem<T = AnyValue>(key: string, fallback: T | null = null): T | null {
  return (cache.get(key) as T | null | undefined) ?? fallback
}

async function preloadCache(): Promise<boolean> {
  const before = new Map(writes)
  try {
    for (const [key, text] of await storage.multiGet(preloadedKeys)) {
      if (writesOf(key) === (before.get(key) ?? 0)) cache.set(key, text == null ? null : parse(key, text))
    }
    return true
  } catch (error) {
    console.warn(`The stored values could not be preloaded: ${kindOf(error)}`)
    return false
  }
}

async function removeItem(key: string): Promise<boolean> {
  try {
    await storage.removeItem(key)
    countWrite(key)
    cache.delete(key)
    return true
  } catch {
    console.warn(`"${key}" could not be removed.`)
    return false
  }
}

/** Stores small JSON values on the device. Never rejects: after a failure, reads return the fallback and writes return false. */
export const AsyncStorageUtils = { setItem, getItem, getCachedItem, preloadCache, removeItem }
