import { BackHandler } from 'react-native'
import type { BackButton } from './dev'
import { addHandler, addOnTop, pressBack } from './handlers'

export type { BackButton } from './dev'

let subscription: { remove(): void } | undefined

/** React Native calls the latest handler first. So this subscribes again, to come before the navigation library's handler. */
function subscribe() {
  subscription?.remove()
  subscription = BackHandler.addEventListener('hardwareBackPress', pressBack)
}

export const backButton: BackButton = {
  on(handler) {
    subscribe()
    return addHandler(handler)
  },
  onTop(handler) {
    subscribe()
    return addOnTop(handler)
  },
  exitApp: () => BackHandler.exitApp(),
}
