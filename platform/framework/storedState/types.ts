import type { StoreEnhancer } from 'redux'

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
}

export interface Persistence {
  enhancer: StoreEnhancer
  /** Hands the values of the last run to the reducers, once. Nothing is written before. */
  restore(): Promise<void>
  /** Writes what has changed at once. */
  flush(): Promise<void>
  /** Ends all writing until the next start. */
  stop(): void
  /** The same, and removes every entry. */
  purge(): Promise<void>
}

/** Its payload: slice id → stored value. A slice takes back only what its own reducer takes from it. */
export const REHYDRATE = '@app/framework/REHYDRATE'
