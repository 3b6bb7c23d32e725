import * as KeyChain from 'expo-secure-store'
import type { SecureStore } from './dev'
import { keyChainKey } from './keyChainKey'

export type { SecureStore } from './dev'

export const secureStore: SecureStore = {
  get: key => KeyChain.getItemAsync(keyChainKey(key)),
  set: (key, text) => KeyChain.setItemAsync(keyChainKey(key), text),
  remove: key => KeyChain.deleteItemAsync(keyChainKey(key)),
}
