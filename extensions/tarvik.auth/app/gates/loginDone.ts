import { getExtension } from '@app/framework'
import { kindOf, type State, type Thunk } from '@app/resources'
import { getExtensionSettings } from '@app/settings/selectors'
import { fetchExternalToken } from 'brivola.application/app/customer/externalToken'
import { TAB_BAR } from 'brivola.application/app/names'
import { goTo } from 'brivola.navigation/app/routing/goTo'
import { getFirstShortcut } from 'brivola.navigation/app/state'
import { getStore } from 'brivola.redux/app/store'
import { resolveCountryInfo } from '../country/countryInfo'
import { hasExternalTokenURL } from '../state/selectors'

type MessagingCenter = { requestPushPermission?(): Thunk }

/**
 * Runs in the background after a login: asks for permission to send push messages, and loads the customer's country and the token
 * for web pages. Does nothing in builds without `tarvik.messaging-center`.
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

/** Returns a function that opens the tab bar, if the client wants that after a login. */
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
