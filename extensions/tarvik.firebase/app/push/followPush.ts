import { platform } from '@app/device/platform'
import { push } from '@app/device/push'
import { hasType, type State } from '@app/resources'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { isProduction } from 'brivola.application/app/start/appInfo'
import { getNavInitialized } from 'brivola.navigation/app/state'
import type { Middleware } from 'redux'
import { isAuthFormOpen } from 'tarvik.auth/app/gates/openGate'
import { beforeLogout } from 'tarvik.auth/app/session/beforeLogout'
import { sessionCheck } from 'tarvik.auth/app/session/sessionCheck'
import { INBOX_SCREEN, openInbox } from 'tarvik.messaging-center/app/inbox/openInbox'
import { USER_NOTIFIED } from 'tarvik.messaging-center/app/state'
import { getDeepLinkAction } from 'tarvik.vrelmont/app/links/getDeepLinkAction'
import type { DeepLinkPayload } from 'tarvik.vrelmont/app/links/payload'
import { runDeepLinkAction } from 'tarvik.vrelmont/app/links/runDeepLinkAction'
import { hasScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { openOffline } from '../openOffline'
import { PUSH_NOTIFICATION_CLICKED, type pushNotificationClicked } from '../state'
import { waitingMessage } from './waitingMessage'

const resetBadge = () => push.setBadge(0).catch(() => undefined)

/** Clears the number on the app's icon as soon as the customer opens the app. */
export const clearBadge: Middleware = () => next => action => {
  if (hasType(action, USER_NOTIFIED) && isProduction() && platform.os === 'ios') void resetBadge()
  return next(action)
}

/** Deletes the push token at logout, so that the next customer on this phone doesn't get messages for the previous one. */
export const logoutMiddleware = beforeLogout('The push token was not deleted', () => {
  // If the session has ended by itself, the message opens after the next login.
  if (!sessionCheck.isInvalid) void waitingMessage.forget()
  return push.deleteToken()
})

/** Clears the badge. If the push token couldn't be deleted at logout, tries again, unless somebody has signed in since. */
export async function tidyUpAfterLogout(state: State): Promise<void> {
  if (isProduction() && platform.os === 'ios') void resetBadge()
  if (!isAuthenticated(state)) await push.retryDeletion()
}

function follow(payload: DeepLinkPayload, state: State) {
  if (!runDeepLinkAction(getDeepLinkAction(payload)) && hasScreen(state, INBOX_SCREEN)) openInbox()
}

/**
 * Opens the target of a tapped push message once the customer is signed in and online, and has finished all steps after the
 * login. Without a connection, opens it if it works offline, and again after the restart that goes online.
 */
export const navigateOnPushNotificationMiddleware: Middleware = ({ getState }) => {
  let waiting: DeepLinkPayload | undefined
  let openedOffline: DeepLinkPayload | undefined
  return next => action => {
    const isTap = hasType<typeof pushNotificationClicked>(action, PUSH_NOTIFICATION_CLICKED)
    if (isTap) waiting = action.payload.notificationData
    const result = next(action)
    if (!waiting) return result
    const [state, payload] = [getState(), waiting]
    const canOpen = getNavInitialized(state) && isAuthenticated(state) && !sessionCheck.isInvalid && !isAuthFormOpen()
    if (canOpen && getIsInternetAvailable(state)) {
      waiting = undefined
      void waitingMessage.forget()
      follow(payload, state)
      return result
    }
    if (isTap && isAuthenticated(state)) void waitingMessage.store(payload)
    // Only right after the tap. At later starts without a connection, customers should first see their card.
    if (canOpen && openedOffline !== payload && !payload.tappedAt) {
      openedOffline = payload
      openOffline(getDeepLinkAction(payload))
    }
    return result
  }
}
