import { afterInteractions } from '@app/device/after-interactions'
import { appState } from '@app/device/app-state'
import type { App } from '@app/framework'
import { lazyPart } from '@app/framework'
import { kindOf } from '@app/resources'
import { getAccessToken, isAuthenticated } from 'brivola.application/app/customer/selectors'
import { openInGlobalModal, registerGlobalModalComponents } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { getDeepLinkAction } from 'tarvik.vrelmont/app/links/getDeepLinkAction'
import { resolveDeepLinkNavigation } from 'tarvik.vrelmont/app/links/runDeepLinkAction'
import { fetchFeaturedMessages, readMessage } from './inbox/inbox'
import { openInbox } from './inbox/openInbox'
import { getLastReceivedPushNotification } from './push/lastReceived'
import { logMessageEvent } from './push/messageEvents'
import { requestPushPermission } from './push/permission'
import { getLastNotification, showPushNotification, userNotified } from './state'
import { t } from './texts'

/** The delay after startup before a message covers the first screen. */
const FEATURED_DELAY_MS = 1000

const endings: (() => void)[] = []

export function appWillMount({ getStore }: App): void {
  endings.push(
    appState.on(state => {
      if (state === 'active') getStore()?.dispatch(userNotified())
    }),
  )
  registerGlobalModalComponents({
    PushNotificationDialog: lazyPart(async () => (await import('./push/PushNotificationDialog')).PushNotificationDialog),
  })
}

/** Shows push messages that arrive while the app is open. Removes each one from the state, so that it is only shown once. */
export function appDidMount({ getStore }: App): void {
  const { subscribe, getState, dispatch } = getStore()
  endings.push(
    subscribe(() => {
      const { notificationContent } = getLastNotification(getState())
      if (!notificationContent) return
      dispatch(userNotified())
      dispatch(showPushNotification(notificationContent.content))
    }),
  )
}

/** At startup, shows the message that the client features, unless a push message has opened the app. */
async function showFeaturedMessage({ getStore }: App): Promise<void> {
  const { dispatch, getState } = getStore()
  const token = getAccessToken(getState())
  if (!token || getLastReceivedPushNotification()) return
  try {
    const [entry] = await fetchFeaturedMessages(token)
    const { title, text, message_id, metadata } = entry?.message ?? {}
    // A message without a text can't be shown, so it stays unread.
    if (!entry || !text) return
    const action = getDeepLinkAction(metadata?.notification_data)
    if (action.type === 'SIDE_EFFECT') return
    readMessage(token, entry.id).catch(error => console.log('Could not mark message as read', kindOf(error)))
    void logMessageEvent({ ...entry, server_message_id: message_id }, 'message_displayed')
    const open = () => (Object.keys(action).length ? resolveDeepLinkNavigation(action) : openInbox())
    const buttons = [
      { type: 'primary', label: t('mostRecentPush.openButtonText'), onPress: open },
      { type: 'link', label: t('mostRecentPush.closeButtonText') },
    ]
    dispatch(openInGlobalModal('GlobalModalView', { title, message: text, showCloseButton: true, buttons }))
  } catch (error) {
    console.log('Could not fetch featured messages', kindOf(error))
  }
}

export function appDidFinishLaunching(app: App): void {
  const { dispatch, getState } = app.getStore()
  if (isAuthenticated(getState())) afterInteractions(() => dispatch(requestPushPermission()))
  const timer = setTimeout(() => void showFeaturedMessage(app), FEATURED_DELAY_MS)
  endings.push(() => clearTimeout(timer))
}

export function appWillUnmount(): void {
  for (const end of endings.splice(0)) end()
}
