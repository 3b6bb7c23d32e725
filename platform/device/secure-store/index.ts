import { storage } from '@app/device/storage'
import type { SecureStore } from './dev'

export type { SecureStore } from './dev'

export const secureStore: SecureStore = {
  get: key => storage.getItem(key),
  set: (key, text) => storage.setItem(key, text),
  remove: key => storage.removeItem(key),
}
