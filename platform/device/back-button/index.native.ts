import { BackHandler } from 'react-native'
import type { BackButton } from './dev'

export type { BackButton } from './dev'

/** React Native calls the latest handler first, and phones close their own dialogs before that. */
function on(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}

export const backButton: BackButton = {
  on,
  onTop: on,
  exitApp: () => BackHandler.exitApp(),
}
