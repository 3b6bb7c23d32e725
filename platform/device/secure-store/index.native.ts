import * as KeyChain from 'expo-secure-store'
import { keyChainKey } from './keyChainKey'
import type { SecureStore } from './types'

export type { SecureStore } from './types'

export const secureStore: SecureStore = {
  get: key => KeyChain.getItemAsync(keyChainKey(key)),
  set: (key, text) => KeyChain.setItemAsync(keyChainKey(key), text),
  remove: key => KeyChain.deleteItemAsync(keyChainKey(key)),
}
