import { getExtension } from '@app/framework'
import { kindOf, type State, type Thunk } from '@app/resources'
import { getExtensionSettings } from '@app/settings/selectors'
import { fetchExternalToken } from 'brivola.application/app/customer/externalToken'
import { TAB_BAR } from 'brivola.application/app/names'
import { goTo } from 'brivola.navigation/app/routing/container'
import { getFirstShortcut } from 'brivola.navigation/app/state'
import { getStore } from 'brivola.redux/app/store'
import { resolveCountryInfo } from '../country/countryInfo'
import { hasExternalTokenURL } from '../state/selectors'

type MessagingCenter = { requestPushPermission?(): Thunk }

/**
 * Runs after a login without making the customer wait: asks for permission to send push messages, and loads their country and the
 * token for web pages.
 */
export function onLoginDone() {
  const messagingCenter = getExtension<MessagingCenter>('tarvik.messaging-center')
  if (!messagingCenter) return
  const { dispatch, getState } = getStore()
  if (hasExternalTokenURL(getState())) dispatch(fetchExternalToken()).catch(() => console.warn('No token for web pages.'))
  const askForPush = messagingCenter.requestPushPermission?.()
  if (askForPush) dispatch(askForPush)
  resolveCountryInfo()
}

/**
 * After a login, customers usually return to the screen from which they opened it. Some clients want the tab bar to open instead:
 * for them, returns a function that opens it.
 */
export function getCustomNavigationAction(state: State): (() => void) | undefined {
  try {
    const { allScreensProtected, navigateToTabBarAfterAuth } = getExtensionSettings(state, 'tarvik.auth')
    const opensTabBar = allScreensProtected && navigateToTabBarAfterAuth && getFirstShortcut(state)?.screen === TAB_BAR
    return opensTabBar ? () => goTo(TAB_BAR) : undefined
  } catch (error) {
    console.debug('getCustomNavigationAction failed', kindOf(error))
    return undefined
  }
}
