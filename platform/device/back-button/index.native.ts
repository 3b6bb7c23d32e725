import { BackHandler } from 'react-native'
import type { BackButton } from './dev'

export type { BackButton } from './dev'

export const backButton: BackButton = {
  on(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
    return () => subscription.remove()
  },
  exitApp: () => BackHandler.exitApp(),
}
