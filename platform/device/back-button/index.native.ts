import { BackHandler } from 'react-native'
import type { BackButton } from './dev'

export type { BackButton } from './dev'

/**
 * Also used as `onTop`: React Native calls the latest handler first, and handles the back button itself while a modal is open.
 */
function on(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}

export const backButton: BackButton = {
  on,
  onTop: on,
  exitApp: () => BackHandler.exitApp(),
}
