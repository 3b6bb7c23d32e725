import type { Store, StoreEnhancer } from 'redux'
import { readSlices, type StoredSlice } from './readSlices'
import { type Persistence, type PersistenceOptions, REHYDRATE } from './types'
import { createSliceWriter } from './writeSlices'

const WRITE_DELAY = 1000

/** Keeps the allowed parts of a store from one run to the next, one entry a slice. */
export function createPersistence({ storage, prefix, slices }: PersistenceOptions): Persistence {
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

  return { enhancer, restore, flush, stop, purge }
}
