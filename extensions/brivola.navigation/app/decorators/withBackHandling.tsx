import { backButton } from '@app/device/back-button'
import { notice } from '@app/device/toast'
import type { ScreenComponent } from '@app/framework'
import { useFocusEffect } from '@react-navigation/native'
import { DRAWER, TAB_BAR } from 'brivola.application/app/names'
import { useCallback, useLayoutEffect } from 'react'
import { ROOT_STACK } from '../names'
import { navigationRef } from '../routing/container'
import { t } from '../texts'

const ALERT_MS = 3000
const listeners = new Map<() => boolean, () => void>()
let isDisplayed = false
let timer: ReturnType<typeof setTimeout> | undefined

/** Makes customers press Android's back button twice before it closes the app. */
export const BackHandlerAndroid = {
  displayAlert() {
    isDisplayed = true
    notice(t('androidExitMessage'), true)
    clearTimeout(timer)
    timer = setTimeout(() => {
      isDisplayed = false
    }, ALERT_MS)
  },
  isAlertDisplayed: () => isDisplayed,
  /** Called when the customer leaves a screen. On the next one, "back" returns to it instead of closing the app. */
  forgetAlert() {
    isDisplayed = false
  },
  exitApp: () => backButton.exitApp(),
  /** Adds a handler for the back button. It returns true if it has handled the press. */
  addListener(handler: () => boolean) {
    if (!listeners.has(handler)) listeners.set(handler, backButton.on(handler))
  },
  removeListener(handler: () => boolean) {
    listeners.get(handler)?.()
    listeners.delete(handler)
    BackHandlerAndroid.forgetAlert()
  },
}

interface NavigatorOfScreen {
  isFocused(): boolean
  getParent(): NavigatorOfScreen | undefined
  getState(): { index: number; routes: { name: string }[] }
}

/**
 * Returns whether going back would close the app. That is the case on the first screen of the first tab or drawer entry. In an
 * app without tabs and drawer, it is the case on the first screen.
 */
function isFirstScreenOfApp(navigation: NavigatorOfScreen): boolean {
  const above = navigation.getParent()
  const top = above?.getParent()
  if (!above || !top) return false
  const { routes, index } = top.getState()
  const focused = routes[index]?.name
  if (navigation.getState().index > 0) return false
  const isInFirstEntry = (focused === TAB_BAR || focused === DRAWER) && above.getState().index === 0
  return isInFirstEntry || (!top.getParent() && focused === ROOT_STACK)
}

export function withBackHandling(Screen: ScreenComponent): ScreenComponent {
  return function ScreenWithBackHandling(props: { navigation: NavigatorOfScreen }) {
    const { navigation } = props
    // Runs before the effects of the screen's parts, so their handlers are added later and called first: an open menu closes before
    // the app.
    useLayoutEffect(
      () =>
        backButton.on(() => {
          if (!navigation.isFocused()) return false
          if (BackHandlerAndroid.isAlertDisplayed()) BackHandlerAndroid.exitApp()
          else if (isFirstScreenOfApp(navigation) || !navigationRef.canGoBack()) BackHandlerAndroid.displayAlert()
          else return false
          return true
        }),
      [navigation],
    )
    useFocusEffect(useCallback(() => BackHandlerAndroid.forgetAlert, []))
    return <Screen {...props} />
  }
}
