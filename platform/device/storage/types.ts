/** The key-value store: texts that outlive the app's runs. Android holds 6 MB in all, 2 MB an entry. */
export type Storage = {
  getItem(key: string): Promise<string | null>
  setItem(key: string, text: string): Promise<void>
  removeItem(key: string): Promise<void>
  multiGet(keys: readonly string[]): Promise<readonly (readonly [string, string | null])[]>
  multiSet(entries: [string, string][]): Promise<void>
  multiRemove(keys: readonly string[]): Promise<void>
  getAllKeys(): Promise<readonly string[]>
}
