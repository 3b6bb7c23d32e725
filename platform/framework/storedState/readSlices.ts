import type { TextStore } from './types'

export interface StoredSlice {
  text: string
  value: unknown
}

/** Reads the stored slices. An entry that cannot be read is left out, with a warning that names it. */
export async function readSlices(storage: TextStore, prefix: string, ids: string[]): Promise<Map<string, StoredSlice>> {
  const found = new Map<string, StoredSlice>()
  for (const [key, text] of await readTexts(
    storage,
    ids.map(id => prefix + id),
  )) {
    if (text === null) continue
    try {
      found.set(key.slice(prefix.length), { text, value: JSON.parse(text) })
    } catch {
      warnUnreadable(key)
    }
  }
  return found
}

async function readTexts(storage: TextStore, keys: string[]): Promise<(readonly [string, string | null])[]> {
  try {
    return [...(await storage.multiGet(keys))]
  } catch {
    // One bad entry fails the whole read on Android: one by one, the others are saved.
    const texts: (readonly [string, string | null])[] = []
    for (const key of keys) {
      try {
        texts.push(...(await storage.multiGet([key])))
      } catch {
        warnUnreadable(key)
      }
    }
    return texts
  }
}

const warnUnreadable = (key: string) => console.warn(`The stored entry "${key}" is unreadable and was left out.`)
