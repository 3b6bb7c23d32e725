import { kindOf, readJson } from '@app/resources'
import type { PersistenceOptions, TextStore } from './createPersistence'

export interface StoredSlice {
  text: string
  value: unknown
}

/** Reads the stored slices. Skips unreadable entries, and logs a warning. */
export async function readSlices(storage: TextStore, prefix: string, ids: string[]): Promise<Map<string, StoredSlice>> {
  const found = new Map<string, StoredSlice>()
  for (const [key, text] of await readTexts(
    storage,
    ids.map(id => prefix + id),
  )) {
    if (text === null) continue
    try {
      found.set(key.slice(prefix.length), { text, value: readJson(text) })
    } catch {
      warnUnreadable(key)
    }
  }
  return found
}

/** Reads several entries. Leaves out those that can't be read, and logs a warning. */
export async function readTexts(
  storage: Pick<TextStore, 'multiGet'>,
  keys: readonly string[],
): Promise<(readonly [string, string | null])[]> {
  try {
    return [...(await storage.multiGet(keys))]
  } catch {
    // On Android, reading several entries fails if one of them is damaged. Reading each one separately saves the others.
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

const warnUnreadable = (key: string) => console.warn(`The stored entry "${key}" is unreadable and was skipped.`)

/** Longer texts aren't stored, because Android can't read entries of more than 2 MB. */
const LONGEST_TEXT = 1_500_000

/** Stores slices that have changed. If storing a slice fails, tries again the next time that `write` is called. */
export function createSliceWriter({ storage, prefix, slices }: PersistenceOptions) {
  const storedTexts = new Map<string, string>()
  const lastSlices = new Map<string, unknown>()

  async function writeSlice(id: string, slice: unknown) {
    const text = JSON.stringify(slices[id]!(slice))
    if (text !== undefined && text !== storedTexts.get(id)) {
      if (text.length > LONGEST_TEXT) console.warn(`The slice "${id}" is too long to be stored.`)
      else await storage.setItem(prefix + id, text)
      storedTexts.set(id, text)
    }
    lastSlices.set(id, slice)
  }

  return {
    /** Remembers what is already stored, so that unchanged slices aren't written again. */
    remember(stored: Map<string, StoredSlice>) {
      for (const [id, { text }] of stored) storedTexts.set(id, text)
    },
    forget(ids: string[]) {
      for (const id of ids) storedTexts.delete(id)
    },
    async write(state: Record<string, unknown>, mayContinue: () => boolean) {
      for (const id of Object.keys(slices)) {
        if (!mayContinue()) return
        if (state[id] === undefined || state[id] === lastSlices.get(id)) continue
        await writeSlice(id, state[id]).catch(error => console.warn(`The slice "${id}" was not stored (${kindOf(error)}).`))
      }
    },
  }
}
