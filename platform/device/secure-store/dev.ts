import { addControl } from '@app/device/dev'

/**
 * Stores secrets of up to 2 kB each. On phones, they are in the keychain. Browsers have nothing safer than their ordinary
 * storage.
 */
export type SecureStore = {
  get(key: string): Promise<string | null>
  set(key: string, text: string): Promise<void>
  remove(key: string): Promise<void>
}

type SecureStoreControl = {
  entries: Map<string, string>
  /** While this is true, every call rejects, as on a phone whose keychain is locked or broken. */
  fail: boolean
}

declare module '@app/device/dev' {
  interface Dev {
    secureStore: SecureStoreControl
  }
}

const control = addControl('secureStore', () => ({ entries: new Map(), fail: false }))

async function entries(): Promise<Map<string, string>> {
  if (control.fail) throw new Error('The keychain is not available')
  return control.entries
}

export const secureStore: SecureStore = {
  get: async key => (await entries()).get(key) ?? null,
  set: async (key, text) => void (await entries()).set(key, text),
  remove: async key => void (await entries()).delete(key),
}
