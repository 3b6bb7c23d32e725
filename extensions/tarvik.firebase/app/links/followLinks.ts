import { showAlert } from '@app/device/alert'
import { hasType } from '@app/resources'
import { SCREEN_VIEW } from 'brivola.analytics/app/actions'
import { configUpdateService } from 'brivola.application/app/configuration/ConfigurationUpdateService'
import { getUser, isAuthenticated, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { getCurrentRoute } from 'brivola.navigation/app/routing/container'
import { getNavInitialized } from 'brivola.navigation/app/state'
import { t as permissionText } from 'brivola.permissions/app/texts'
import type { Middleware } from 'redux'
import { handleModalScreens } from 'tarvik.auth/app/gates/modalScreens'
import { isAuthFormOpen } from 'tarvik.auth/app/gates/openGate'
import { sessionCheck } from 'tarvik.auth/app/session/sessionCheck'
import { LOGOUT } from 'tarvik.auth/app/state/actions'
import { t as loyaltyText } from 'tarvik.loyalty/app/texts'
import { getDeepLinkAction } from 'tarvik.vrelmont/app/links/getDeepLinkAction'
import { runDeepLinkAction } from 'tarvik.vrelmont/app/links/runDeepLinkAction'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { openOffline } from '../openOffline'
import { DYNAMIC_LINK_RECEIVED, DYNAMIC_LINK_RESET, getPendingLink, resetDynamicLink } from '../state'
import { parseDynamicLinkPayload } from './parseDynamicLinkPayload'
import { forgetLinks, forgetLoginLink, isOwnLink } from './receiveLinks'

const DRAFT_MODE = 'enable_draft_mode_for_app_editor_v2'

/**
 * Called for links that turn on draft mode, which shows the client's unpublished configuration. Asks first, because anybody can
 * send such a link.
 */
function askForDraftMode() {
  if (!configUpdateService.isEnabled() || configUpdateService.isDraftEnabled) return
  showAlert(loyaltyText('dashboardFab.enableDraftMode'), undefined, [
    { text: permissionText('cancel'), style: 'cancel' },
    { text: 'OK', onPress: () => void configUpdateService.enableDraftMode() },
  ])
}

/** Drops the link's title and text. Otherwise, anybody could make the app show their text in a dialog. */
const actionOf = (payload: object) => getDeepLinkAction({ ...payload, title: undefined, body: undefined })

const canOpenScreens = () => Boolean(getCurrentRoute()) && !isAuthFormOpen()

/** Opens the target of a received link once the customer is signed in. Until then, tries again whenever a screen opens. */
export const navigateOnDynamicLinkMiddleware: Middleware = ({ dispatch, getState }) => {
  /** The last link that was passed to `handleModalScreens`, so that it isn't passed twice. */
  let checkedLink = ''
  let openedOffline = ''

  function followOffline(link: string, payload: object) {
    if (link === openedOffline || !isAuthenticated(getState()) || !canOpenScreens()) return
    openedOffline = link
    openOffline(actionOf(payload))
  }

  function follow() {
    const state = getState()
    const link = getPendingLink(state)
    const payload = getNavInitialized(state) && parseDynamicLinkPayload(link)
    // If the session has ended, the app restarts, and the link opens after the next login.
    if (!payload || sessionCheck.isInvalid) return
    if (getIsInternetAvailable(state) !== true) return followOffline(link, payload)
    if (payload.open_type === DRAFT_MODE) {
      dispatch(resetDynamicLink())
      return isOwnLink(link) ? askForDraftMode() : undefined
    }
    const isLogin = Boolean(payload.token)
    if (!isAuthenticated(state) || (isLogin && isDeviceUser(getUser(state)))) {
      if (isLogin || checkedLink !== link) handleModalScreens(true)
      checkedLink = link
      return
    }
    const action = actionOf(payload)
    if (!Object.keys(action).length) {
      // The customer is already signed in. If a login link were kept, it would open after the logout. A link to a screen that only
      // newer versions have would open by itself after an update.
      if (isLogin || payload.open_type) dispatch(resetDynamicLink())
      return
    }
    if (!canOpenScreens()) return
    dispatch(resetDynamicLink())
    runDeepLinkAction(action)
  }

  return next => action => {
    const isReset = hasType(action, DYNAMIC_LINK_RESET)
    const wasLogin = isReset && Boolean(parseDynamicLinkPayload(getPendingLink(getState()))?.token)
    const result = next(action)
    // Removes a link from the page's address when it has been followed, or when the customer signs out themselves. Not earlier,
    // because the app may restart first, for example to change the language.
    const isLogout = hasType(action, LOGOUT) && !sessionCheck.isInvalid
    if (wasLogin) forgetLoginLink()
    else if (isReset || isLogout) forgetLinks()
    // Otherwise, a second tap on the same link would do nothing.
    if (hasType(action, DYNAMIC_LINK_RECEIVED)) openedOffline = ''
    if (hasType(action, DYNAMIC_LINK_RECEIVED, SCREEN_VIEW)) follow()
    return result
  }
}
