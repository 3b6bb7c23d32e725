import { hasType, type State } from '@app/resources'
import { combineReducers } from 'redux'
import { LOGOUT } from 'tarvik.auth/app/state/actions'
import type { DeepLinkPayload } from 'tarvik.vrelmont/app/links/payload'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { ext } from './names'

export const PUSH_NOTIFICATION_CLICKED = ext('PUSH_NOTIFICATION_CLICKED')
export const SET_LAST_PUSH_NOTIFICATION_ID = ext('SET_LAST_PUSH_NOTIFICATION_ID')
export const DYNAMIC_LINK_RECEIVED = ext('DYNAMIC_LINK_RECEIVED')
export const DYNAMIC_LINK_RESET = ext('DYNAMIC_LINK_RESET')

export const pushNotificationClicked = (notificationData: DeepLinkPayload) => ({
  type: PUSH_NOTIFICATION_CLICKED,
  payload: { notificationData },
})
export const setLastPushNotificationId = (notificationId?: unknown) => ({
  type: SET_LAST_PUSH_NOTIFICATION_ID,
  payload: { notificationId },
})
export const setDynamicLinkReceived = (receivedLink: string) => ({ type: DYNAMIC_LINK_RECEIVED, payload: { receivedLink } })
/** Clears the pending link. Dispatch this when you open the link. */
export const resetDynamicLink = () => ({ type: DYNAMIC_LINK_RESET })

function receivedDynamicLink(state = '', action: ReturnType<typeof setDynamicLinkReceived | typeof resetDynamicLink>): string {
  if (action.type === DYNAMIC_LINK_RECEIVED) return action.payload.receivedLink ?? ''
  // After a logout, the app may still show screens before it restarts. The link must not wait for the next customer then.
  return hasType(action, DYNAMIC_LINK_RESET, LOGOUT) ? '' : state
}

const lastPushNotificationId = (state: unknown = null, action: ReturnType<typeof setLastPushNotificationId>): unknown =>
  action.type === SET_LAST_PUSH_NOTIFICATION_ID ? (action.payload.notificationId ?? state) : state

export const reducer = combineReducers({ lastPushNotificationId, receivedDynamicLink })

/** Returns the pending link, or an empty string. */
export const getPendingLink = (state: State): string => state['tarvik.firebase'].receivedDynamicLink
/**
 * Like `getPendingLink`, but without a connection, the link's target couldn't load. So the link waits for the restart that goes
 * online: the system, or the page's address, still has it then.
 */
export const getReceivedDynamicLink = (state: State): string =>
  getIsInternetAvailable(state) === true ? getPendingLink(state) : ''
export const getLastPushNotificationId = (state: State): unknown => state['tarvik.firebase'].lastPushNotificationId
