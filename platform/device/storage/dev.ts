import { addControl } from '@app/device/dev'
import type { Storage } from './types'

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
