import type { Store, StoreEnhancer } from 'redux'
import { createSliceWriter, readSlices, type StoredSlice } from './slices'

/** The key-value store as the stored state needs it. */
export interface TextStore {
  getAllKeys(): Promise<readonly string[]>
  multiGet(keys: readonly string[]): Promise<readonly (readonly [string, string | null])[]>
  setItem(key: string, text: string): Promise<void>
  multiRemove(keys: readonly string[]): Promise<void>
}

export interface PersistenceOptions {
  storage: TextStore
  /** Stands before the slice id in every key. */
  prefix: string
  /** The allow-list: what of a slice is written. */
  slices: Record<string, (slice: any) => unknown>
  /** The ids of those slices that are copies of what the server has. */
  copies?: string[]
}

export interface Persistence {
  enhancer: StoreEnhancer
  /** Hands the values of the last run to the reducers, once. Nothing is written before. */
  restore(): Promise<void>
  /** Writes what has changed at once. */
  flush(): Promise<void>
  /** Removes the copies of what the server has, which are written again when they change. `write` gets the room before they do. */
  makeRoom(write: () => Promise<void>): Promise<void>
  /** Ends all writing until the next start. */
  stop(): void
  /** The same, and removes every entry. */
  purge(): Promise<void>
}

/** Its payload: slice id → stored value. A slice takes back only what its own reducer takes from it. */
export const REHYDRATE = '@app/framework/REHYDRATE'

/** What was stored of each slice, of whatever version and in whatever state. */
export interface Rehydrate {
  type: typeof REHYDRATE
  payload: Record<string, any>
}

const WRITE_DELAY = 1000

/** Keeps the allowed parts of a store from one run to the next, one entry a slice. */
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
    // The list also names what earlier versions have left; without it the slices of this one go.
    const keys = await storage.getAllKeys().catch(() => Object.keys(slices).map(id => prefix + id))
    const ownKeys = keys.filter(key => key.startsWith(prefix))
    if (ownKeys.length) await storage.multiRemove(ownKeys)
  }

  return { enhancer, restore, flush, makeRoom, stop, purge }
}

/** Takes parts out of a slice: `pick('appsettings', 'auth.user')`. A part that is not there is left out. */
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
