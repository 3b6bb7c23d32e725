import { openUrl } from '@app/device/links'
import { hasExtension } from '@app/framework'
import { getBuildConfig } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks, openInModal } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import { openPage } from './openPage'

const GENERIC_SCREEN = 'tarvik.auth.GenericAuthScreen'
const editScreens = ['tarvik.loyalty.EditProfileScreen', 'tarvik.loyalty.MaterialEditProfileScreen'] as const

export function navigateToAccountEditScreen(params: RouteParams = {}) {
  if (getBuildConfig().auth.device_login?.enabled) {
    const configurationKey = 'account_edit_screen'
    const key = `${GENERIC_SCREEN}-${configurationKey}`
    return openInModal(GENERIC_SCREEN, { configurationKey, key, isEditMode: true, isScrollable: true })
  }
  const setting = getVrelSettings(getStore().getState(), 'loyalty')?.account_edit_screen_name
  // The setting may name the screen with or without the extension's id.
  const matchesSetting = (screen: string) =>
    [screen, screen.split('.')[2]!].some(name => name.toLowerCase() === String(setting).toLowerCase())
  const found = editScreens.find(matchesSetting)
  if (setting && !found) warnDevelopers(`loyalty.account_edit_screen_name: "${setting}" is none of ${editScreens.join(', ')}.`)
  return navigateTo(found ?? editScreens[0], params)
}

/** Opens a web page, inside the app if that is allowed. */
export function navigateToWebviewScreen(linkOrParams: string | RouteParams) {
  const screen = hasExtension('tarvik.web-view') ? 'tarvik.web-view.WebViewScreen' : 'brivola.web-view.WebViewScreen'
  const params: RouteParams = typeof linkOrParams === 'string' ? { url: linkOrParams } : linkOrParams
  openPage(params, page => NavigationStacks.openStack(NAV_APP_SCREENS_STACK, page, screen))
}

export const openPhoneLink = (phoneNumber: string): Promise<boolean> => openUrl(`tel:${phoneNumber}`)
