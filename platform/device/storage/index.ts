import AsyncStorage from '@react-native-async-storage/async-storage'
import type { Storage } from './dev'

export type { Storage } from './dev'

export const storage: Storage = AsyncStorage
