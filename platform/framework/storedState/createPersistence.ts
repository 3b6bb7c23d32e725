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
  /** Every key in the storage starts with this text, followed by the id of the slice. */
  prefix: string
  /** The slices to store, by id. Each function returns the part of the slice that is stored. */
  slices: Record<string, (slice: any) => unknown>
  /** Ids of slices that may be deleted if the storage is full, because the app can load their data from the server again. */
  copies?: string[]
}

export interface Persistence {
  enhancer: StoreEnhancer
  /** Restores the stored state, by dispatching `REHYDRATE`. Before that, no changes are stored. */
  restore(): Promise<void>
  /** Stores all changes now. Otherwise, they are stored after a short delay. */
  flush(): Promise<void>
  /** Makes room in the storage, then calls `write`. Only deletes data that the app can load from the server again. */
  makeRoom(write: () => Promise<void>): Promise<void>
  /** Stops storing changes until the app is started again. */
  stop(): void
  /** Deletes the whole stored state, and stores no more changes. */
  purge(): Promise<void>
}

/** Type of the action that contains the stored slices. Each reducer decides which of the stored values it restores. */
export const REHYDRATE = '@app/framework/REHYDRATE'

/** `payload` has the stored slices by id. They may come from an earlier version of the app, or be incomplete. */
export interface Rehydrate {
  type: typeof REHYDRATE
  payload: Record<string, any>
}

const WRITE_DELAY = 1000

/** Stores parts of the state on the device, with one entry per slice, and restores them on the next app start. */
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
    // Also deletes slices of earlier app versions. If the list of keys can't be read, deletes only this version's slices.
    const keys = await storage.getAllKeys().catch(() => Object.keys(slices).map(id => prefix + id))
    const ownKeys = keys.filter(key => key.startsWith(prefix))
    if (ownKeys.length) await storage.multiRemove(ownKeys)
  }

  return { enhancer, restore, flush, makeRoom, stop, purge }
}

/** Returns a function that copies only these parts of a slice: `pick('appsettings', 'auth.user')`. */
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
