import { showAlert } from '@app/device/alert'
import { openUrl } from '@app/device/links'
import { priorities, setPriority } from '@app/framework'
import { hasType } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getUser } from 'brivola.application/app/customer/selectors'
import { selectors } from 'brivola.i18n/app/state'
import { MODAL, NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { isOpen } from 'brivola.navigation/app/routing/container'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks, openInModal } from 'brivola.navigation/app/routing/stacks'
import type { Middleware } from 'redux'
import { markAsFrom } from 'tarvik.vrelmont/app/links/fromOutside'
import { openPage } from 'tarvik.vrelmont/app/links/openPage'
import { ext } from './names'
import { parseUrl } from './parseUrl'
import { t } from './texts'

/**
 * Opens an address, or the address of a shortcut. Web pages open on top of the current screen, other addresses in a different
 * app. If the address comes from the client's settings, mark `extraParams` with `markAsFromSettings`, so that the header shows
 * `title`.
 */
export function openURL(
  target: string | Shortcut,
  title?: string,
  showNavigationToolbar = true,
  requireGeolocationPermission = false,
  webViewProps: Record<string, unknown> = {},
  extraParams?: RouteParams,
  { showSharing = true }: { showSharing?: boolean } = {},
): void {
  const named =
    typeof target === 'string'
      ? markAsFrom('texts', { url: target, title })
      : { url: target.settings?.url, title: target.title, shortcut: target }
  const params = { showNavigationToolbar, requireGeolocationPermission, webViewProps, ...named, ...extraParams }
  const screen = ext(showSharing ? 'WebViewWithShareScreen' : 'WebViewScreen')
  openPage(params, page => {
    // Links and push messages close all modal screens, and customers would lose what they have typed on the page.
    if (isOpen(MODAL)) openInModal(screen, page)
    else NavigationStacks.openStack(NAV_APP_SCREENS_STACK, { ...page, hasCloseButton: true }, screen)
  })
}

export const OPEN_EXTERNAL_BROWSER = 'OPEN_EXTERNAL_BROWSER' as const

/** An app action for shortcuts: opens the shortcut's address in the phone's browser. */
export const openUrlInExternalBrowser = (shortcut?: Pick<Shortcut, 'settings'>) => ({
  type: OPEN_EXTERNAL_BROWSER,
  url: shortcut?.settings?.url,
})

const alertNoUrl = () => showAlert(t('noUrlErrorTitle'), t('noUrlErrorMessage'))

/** Handles the action `openUrlInExternalBrowser`. Fills the placeholders in the address with the customer's data and the app's language. */
const openExternalBrowser: Middleware =
  ({ getState }) =>
  next =>
  action => {
    if (!hasType<typeof openUrlInExternalBrowser>(action, OPEN_EXTERNAL_BROWSER)) return next(action)
    if (!action.url) return alertNoUrl()
    const state = getState()
    const values = { ...getUser(state), languageCode: selectors.getSelectedLocale(state) }
    return openUrl(parseUrl(action.url, values), true).then(isOpen => {
      if (!isOpen) alertNoUrl()
    })
  }

export const middleware = [setPriority(openExternalBrowser, priorities.NAVIGATION)]
