import { openUrl } from '@app/device/links'
import { hasExtension } from '@app/framework'
import { getBuildConfig } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import { tellDevelopers } from '@app/settings/tellDevelopers'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks, openInModal } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import { openPage } from './openPage'

const GENERIC_SCREEN = 'tarvik.auth.GenericAuthScreen'
const editScreens = ['tarvik.loyalty.EditProfileScreen', 'tarvik.loyalty.MaterialEditProfileScreen'] as const

/** The screen on which the customer edits his profile. */
export function navigateToAccountEditScreen(params: RouteParams = {}) {
  if (getBuildConfig().auth.device_login?.enabled) {
    const configurationKey = 'account_edit_screen'
    const key = `${GENERIC_SCREEN}-${configurationKey}`
    return openInModal(GENERIC_SCREEN, { configurationKey, key, isEditMode: true, isScrollable: true })
  }
  const wanted = getVrelSettings(getStore().getState(), 'loyalty')?.account_edit_screen_name
  // With or without its extension, as the login's screens.
  const isWanted = (screen: string) =>
    [screen, screen.split('.')[2]!].some(name => name.toLowerCase() === String(wanted).toLowerCase())
  const found = editScreens.find(isWanted)
  if (wanted && !found) tellDevelopers(`loyalty.account_edit_screen_name: "${wanted}" is none of ${editScreens.join(', ')}.`)
  return navigateTo(found ?? editScreens[0], params)
}

/** Opens a web page, inside the app where it may. */
export function navigateToWebviewScreen(linkOrParams: string | RouteParams) {
  const screen = hasExtension('tarvik.web-view') ? 'tarvik.web-view.WebViewScreen' : 'brivola.web-view.WebViewScreen'
  const params: RouteParams = typeof linkOrParams === 'string' ? { url: linkOrParams } : linkOrParams
  // Each page opens over the one that is open: without a key it would take its place.
  openPage(params, page => NavigationStacks.openStack(NAV_APP_SCREENS_STACK, { key: page.url, ...page }, screen))
}

export const openPhoneLink = (phoneNumber: string): Promise<boolean> => openUrl(`tel:${phoneNumber}`)
