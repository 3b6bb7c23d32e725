import { addControl } from '@app/device/dev'

/** Stores texts by key. They survive restarts. Android allows 2 MB per entry, and 6 MB in total. */
export type Storage = {
  getItem(key: string): Promise<string | null>
  setItem(key: string, text: string): Promise<void>
  removeItem(key: string): Promise<void>
  multiGet(keys: readonly string[]): Promise<readonly (readonly [string, string | null])[]>
  multiSet(entries: [string, string][]): Promise<void>
  multiRemove(keys: readonly string[]): Promise<void>
  getAllKeys(): Promise<readonly string[]>
}

type StorageControl = { entries: Map<string, string> }

declare module '@app/device/dev' {
  interface Dev {
    storage: StorageControl
  }
}

const control = addControl('storage', () => ({ entries: new Map() }))

export const storage: Storage = {
  getItem: async key => control.entries.get(key) ?? null,
  setItem: async (key, text) => void control.entries.set(key, text),
  removeItem: async key => void control.entries.delete(key),
  multiGet: async keys => keys.map(key => [key, control.entries.get(key) ?? null] as const),
  multiSet: async entries => {
    for (const [key, text] of entries) control.entries.set(key, text)
  },
  multiRemove: async keys => {
    for (const key of keys) control.entries.delete(key)
  },
  getAllKeys: async () => [...control.entries.keys()],
}
