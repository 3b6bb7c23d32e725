/** Short secrets, up to 2 kB each: the key chain on phones, the key-value store in the browser, which has nothing safer. */
export type SecureStore = {
  get(key: string): Promise<string | null>
  set(key: string, text: string): Promise<void>
  remove(key: string): Promise<void>
}
