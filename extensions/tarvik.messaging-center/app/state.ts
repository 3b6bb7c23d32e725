import type { State } from '@app/resources'
import { combineReducers } from 'redux'
import type { DeepLinkPayload } from 'tarvik.vrelmont/app/links/payload'
import { ext } from './names'

export const REQUEST_PUSH_PERMISSION = ext('REQUEST_PUSH_PERMISSION')
export const NOTIFICATION_RECEIVED = ext('NOTIFICATION_RECEIVED')
export const USER_NOTIFIED = ext('USER_NOTIFIED')
export const SHOW_PUSH_NOTIFICATION = ext('SHOW_PUSH_NOTIFICATION')

/** Dispatched when a push message arrives while the app is open. */
export const notificationReceived = (content: DeepLinkPayload) => ({ type: NOTIFICATION_RECEIVED, content })
export const userNotified = () => ({ type: USER_NOTIFIED })
export const showPushNotification = (notification: DeepLinkPayload) => ({
  type: SHOW_PUSH_NOTIFICATION,
  payload: { notification },
})

interface LastNotification {
  notificationContent?: ReturnType<typeof notificationReceived>
}

function lastNotification(
  state: LastNotification = {},
  action: ReturnType<typeof notificationReceived | typeof userNotified>,
): LastNotification {
  if (action.type === NOTIFICATION_RECEIVED) return { notificationContent: action }
  return action.type === USER_NOTIFIED ? {} : state
}

export const reducer = combineReducers({ lastNotification })

export const getLastNotification = (state: State): LastNotification => state['tarvik.messaging-center'].lastNotification
