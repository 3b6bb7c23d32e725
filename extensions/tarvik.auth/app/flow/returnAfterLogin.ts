import { getExtensionSettings } from 'brivola.application/app/state/selectors'
import { TAB_BAR } from 'brivola.navigation/app/names'
import { goTo } from 'brivola.navigation/app/routing/container'
import { getFirstShortcut } from 'brivola.navigation/app/state/firstShortcut'
import { ext } from '../names'

/** Where a login leads in an app that is closed without one; nothing when it leads back to where it was opened. */
export function getCustomNavigationAction(state: any): (() => void) | undefined {
  try {
    const { allScreensProtected, navigateToTabBarAfterAuth } = getExtensionSettings(state, ext())
    const opensTabBar = allScreensProtected && navigateToTabBarAfterAuth && getFirstShortcut(state)?.screen === TAB_BAR
    return opensTabBar ? () => goTo(TAB_BAR) : undefined
  } catch (error) {
    console.debug('getCustomNavigationAction failed', error)
    return undefined
  }
}
