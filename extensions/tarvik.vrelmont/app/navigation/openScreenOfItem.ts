import type { AnyProps } from '@app/kit'
import { isDeviceLoginEnabled } from 'brivola.application/app/customer/selectors'
import { getShortcut } from 'brivola.application/app/state/selectors'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { settingsOfScreen } from 'brivola.navigation/app/navigators/pressShortcut'
import { getCurrentRoute } from 'brivola.navigation/app/routing/container'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import { markAsFromSettings } from '../links/fromOutside'

export interface NavigateAction {
  type: 'navigate'
  screen?: string
  props?: AnyProps
  shortcutId?: string
}

const isGeneric = (name = '') => name.includes('GenericScreen')

/** Returns the screen to open. Apps that work without signing in replace the account screen with a configured one. */
function targetOf({ screen = '', props = {} }: NavigateAction) {
  if (!isDeviceLoginEnabled() || screen !== 'tarvik.loyalty.AccountScreen') return { screen, props }
  return {
    screen: 'tarvik.loyalty.GenericScreen',
    props: { ...props, configurationKey: 'account_screen', renderGlobalNavBarRightItem: false },
  }
}

/** Opens the screen of a header button, unless that screen is already visible. */
export function openScreenOfItem(action: NavigateAction): void {
  if (!action.screen) return
  const { screen, props } = targetOf(action)
  const current = getCurrentRoute() as { name?: string; params?: AnyProps } | undefined
  const isOnGeneric = isGeneric(current?.name)
  const { configurationKey } = props
  if (!isOnGeneric && current?.name === screen) return
  if (isOnGeneric && typeof configurationKey === 'string' && current?.params?.configurationKey === configurationKey) return
  const shortcut = action.shortcutId ? getShortcut(getStore().getState(), action.shortcutId) : undefined
  const ofShortcut = shortcut && { shortcut, screenSettings: settingsOfScreen(shortcut, screen) }
  NavigationStacks.openStack(NAV_APP_SCREENS_STACK, markAsFromSettings({ ...props, ...ofShortcut }), screen)
}
