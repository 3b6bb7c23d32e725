import { storage } from '@app/device/storage'
import type { SecureStore } from './types'

export type { SecureStore } from './types'

export const secureStore: SecureStore = {
  get: key => storage.getItem(key),
  set: (key, text) => storage.setItem(key, text),
  remove: key => storage.removeItem(key),
}
