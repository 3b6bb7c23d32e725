import { BackHandler } from 'react-native'
import type { BackButton } from './dev'

export type { BackButton } from './dev'

/** Doesn't have to sort the handlers: React Native calls the latest one first, and phones close their own dialogs before that. */
function on(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}

export const backButton: BackButton = {
  on,
  onTop: on,
  exitApp: () => BackHandler.exitApp(),
}
