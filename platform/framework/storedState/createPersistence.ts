import type { Store, StoreEnhancer } from 'redux'
import { createSliceWriter, readSlices, type StoredSlice } from './slices'

export interface TextStore {
  getAllKeys(): Promise<readonly string[]>
  multiGet(keys: readonly string[]): Promise<readonly (readonly [string, string | null])[]>
  setItem(key: string, text: string): Promise<void>
  multiRemove(keys: readonly string[]): Promise<void>
}

export interface PersistenceOptions {
  storage: TextStore
  /** Prefix of every key, followed by the slice id. */
  prefix: string
  /** Selects what is stored of each slice. Slices that aren't listed here aren't stored. */
  slices: Record<string, (slice: any) => unknown>
  /** Ids of slices that the server can provide again. */
  copies?: string[]
}

export interface Persistence {
  enhancer: StoreEnhancer
  /** Passes the stored values to the reducers. Nothing is written before. */
  restore(): Promise<void>
  /** Writes changes now instead of after the delay. */
  flush(): Promise<void>
  /** Frees storage for `write` by removing the slices in `copies`. They are stored again when they change. */
  makeRoom(write: () => Promise<void>): Promise<void>
  /** Stops writing until the next start. */
  stop(): void
  /** Stops writing and removes all entries. */
  purge(): Promise<void>
}

/** Dispatched with the stored values by slice id. Each reducer decides what it restores. */
export const REHYDRATE = '@app/framework/REHYDRATE'

/** The stored values may come from an earlier version and may be incomplete. */
export interface Rehydrate {
  type: typeof REHYDRATE
  payload: Record<string, any>
}

const WRITE_DELAY = 1000

/** Stores the allowed parts of the state, with one entry per slice, and restores them on the next start. */
export function createPersistence({ storage, prefix, slices, copies = [] }: PersistenceOptions): Persistence {
  const writer = createSliceWriter({ storage, prefix, slices })
  let store: Store<any>
  let reading: Promise<Map<string, StoredSlice>>
  let phase: 'reading' | 'writing' | 'ended' = 'reading'
  let timer: ReturnType<typeof setTimeout> | undefined
  let lastWrite = Promise.resolve()

  const enhancer: StoreEnhancer = createStore => (reducer, initialState) => {
    const created = createStore(reducer, initialState)
    store = created
    reading = readSlices(storage, prefix, Object.keys(slices))
    store.subscribe(writeSoon)
    return created
  }

  function writeSoon() {
    if (phase === 'writing') timer ??= setTimeout(flush, WRITE_DELAY)
  }

  function flush(): Promise<void> {
    clearTimeout(timer)
    timer = undefined
    lastWrite = lastWrite.then(() =>
      phase === 'writing' ? writer.write(store.getState(), () => phase === 'writing') : undefined,
    )
    return lastWrite
  }

  async function restore() {
    const stored = await reading
    if (phase !== 'reading') return
    writer.remember(stored)
    phase = 'writing'
    store.dispatch({ type: REHYDRATE, payload: Object.fromEntries([...stored].map(([id, { value }]) => [id, value])) })
  }

  function makeRoom(write: () => Promise<void>): Promise<void> {
    const written = lastWrite.then(async () => {
      writer.forget(copies)
      await storage.multiRemove(copies.map(id => prefix + id))
      await write()
    })
    lastWrite = written.catch(() => undefined)
    return written
  }

  function stop() {
    phase = 'ended'
    clearTimeout(timer)
  }

  async function purge() {
    stop()
    await lastWrite
    // The key list includes entries of earlier versions. If it can't be read, only this version's slices are removed.
    const keys = await storage.getAllKeys().catch(() => Object.keys(slices).map(id => prefix + id))
    const ownKeys = keys.filter(key => key.startsWith(prefix))
    if (ownKeys.length) await storage.multiRemove(ownKeys)
  }

  return { enhancer, restore, flush, makeRoom, stop, purge }
}

/** Selects parts of a slice: `pick('appsettings', 'auth.user')`. Missing parts are left out. */
export function pick(...paths: string[]): (slice: any) => object {
  return slice => {
    const picked = {}
    for (const path of paths) copyPath(slice, picked, path.split('.'))
    return picked
  }
}

function copyPath(from: any, to: any, [name, ...rest]: string[]) {
  const value = from?.[name!]
  if (value === undefined) return
  if (!rest.length) {
    to[name!] = value
    return
  }
  to[name!] ??= {}
  copyPath(value, to[name!], rest)
}
