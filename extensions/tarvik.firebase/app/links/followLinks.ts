import { showAlert } from '@app/device/alert'
import { receivedLinks } from '@app/device/received-links'
import { hasType } from '@app/resources'
import { SCREEN_VIEW } from 'brivola.analytics/app/actions'
import { configUpdateService } from 'brivola.application/app/configuration/ConfigurationUpdateService'
import { getUser, isAuthenticated, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { getCurrentRoute } from 'brivola.navigation/app/routing/container'
import { getNavInitialized } from 'brivola.navigation/app/state'
import { t as permissionText } from 'brivola.permissions/app/texts'
import type { Middleware } from 'redux'
import { handleModalScreens } from 'tarvik.auth/app/gates/modalScreens'
import { t as loyaltyText } from 'tarvik.loyalty/app/texts'
import { getDeepLinkAction } from 'tarvik.vrelmont/app/links/getDeepLinkAction'
import { runDeepLinkAction } from 'tarvik.vrelmont/app/links/runDeepLinkAction'
import { parseDynamicLinkPayload } from './parseDynamicLinkPayload'
import { isOwnLink } from './receiveLinks'
import {
  DYNAMIC_LINK_RECEIVED,
  DYNAMIC_LINK_RESET,
  getReceivedDynamicLink,
  resetDynamicLink,
  type setDynamicLinkReceived,
} from './state'

/** A login or a gate is in front: what the link wants would cover it. */
const isBeforeTheApp = () => getCurrentRoute()?.name.includes('tarvik.auth') ?? true

const DRAFT_MODE = 'enable_draft_mode_for_app_editor_v2'

/** The client's editors look at their drafts this way. Any page may hold such a link: nobody gets there without a question. */
function askForDraftMode() {
  if (!configUpdateService.isEnabled() || configUpdateService.isDraftEnabled) return
  showAlert(loyaltyText('dashboardFab.enableDraftMode'), undefined, [
    { text: permissionText('cancel'), style: 'cancel' },
    { text: 'OK', onPress: () => void configUpdateService.enableDraftMode() },
  ])
}

/** Takes a signed-in customer where a received link leads. Until then the link waits, and every screen view tries it again. */
export const navigateOnDynamicLinkMiddleware: Middleware = ({ dispatch, getState }) => {
  /** The gates have seen this link; one with a login token they take away themselves. */
  let announced = ''

  function follow() {
    const state = getState()
    const link = getReceivedDynamicLink(state)
    const payload = getNavInitialized(state) && parseDynamicLinkPayload(link)
    if (!payload) return
    if (payload.open_type === DRAFT_MODE) {
      dispatch(resetDynamicLink())
      return isOwnLink(link) ? askForDraftMode() : undefined
    }
    const isLogin = Boolean(payload.token)
    if (!isAuthenticated(state) || (isLogin && isDeviceUser(getUser(state)))) {
      if (isLogin || announced !== link) handleModalScreens(true)
      announced = link
      return
    }
    if (isBeforeTheApp()) return
    // Anybody can write a link: the app's own dialogs don't say what it brings.
    const action = getDeepLinkAction({ ...payload, title: undefined, body: undefined })
    if (!Object.keys(action).length) return
    dispatch(resetDynamicLink())
    runDeepLinkAction(action)
  }

  return next => action => {
    const result = next(action)
    // A login token must not stay in the address of the page.
    const isLogin =
      hasType<typeof setDynamicLinkReceived>(action, DYNAMIC_LINK_RECEIVED) &&
      parseDynamicLinkPayload(action.payload.receivedLink)?.token
    if (isLogin || hasType(action, DYNAMIC_LINK_RESET)) receivedLinks.forget()
    if (hasType(action, DYNAMIC_LINK_RECEIVED, SCREEN_VIEW)) follow()
    return result
  }
}
