import { BackHandler } from 'react-native'
import type { BackButton } from './dev'

export type { BackButton } from './dev'

/** Used for both `on` and `onTop`, because React Native always calls the latest handler first. */
function on(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}

export const backButton: BackButton = {
  on,
  onTop: on,
  exitApp: () => BackHandler.exitApp(),
}
