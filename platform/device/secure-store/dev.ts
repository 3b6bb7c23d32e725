import { addControl } from '@app/device/dev'

/** Short secrets, up to 2 kB each: the key chain on phones, the key-value store in the browser, which has nothing safer. */
export type SecureStore = {
  get(key: string): Promise<string | null>
  set(key: string, text: string): Promise<void>
  remove(key: string): Promise<void>
}

type SecureStoreControl = {
  entries: Map<string, string>
  /** Every call rejects, as it does on a phone whose key chain is locked or broken. */
  fail: boolean
}

declare module '@app/device/dev' {
  interface Dev {
    secureStore: SecureStoreControl
  }
}

const control = addControl('secureStore', () => ({ entries: new Map(), fail: false }))

async function entries(): Promise<Map<string, string>> {
  if (control.fail) throw new Error('The key chain is not available')
  return control.entries
}

export const secureStore: SecureStore = {
  get: async key => (await entries()).get(key) ?? null,
  set: async (key, text) => void (await entries()).set(key, text),
  remove: async key => void (await entries()).delete(key),
}
