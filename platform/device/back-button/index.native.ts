import { BackHandler } from 'react-native'
import type { BackButton } from './dev'

export type { BackButton } from './dev'

/** Phones ask the latest first, and their own dialogs before all others. */
function on(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}

export const backButton: BackButton = {
  on,
  onTop: on,
  exitApp: () => BackHandler.exitApp(),
}
