import { push, type RemoteMessage } from '@app/device/push'
import { kindOf } from '@app/resources'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { readMessage } from 'tarvik.messaging-center/app/inbox/inbox'
import { setLastReceivedPushNotification } from 'tarvik.messaging-center/app/push/lastReceived'
import { logMessageEvent } from 'tarvik.messaging-center/app/push/messageEvents'
import { notificationReceived } from 'tarvik.messaging-center/app/state'
import type { DeepLinkPayload } from 'tarvik.vrelmont/app/links/payload'
import { openCongratsModal } from 'tarvik.vrelmont/app/state/actions'
import { getLastPushNotificationId, pushNotificationClicked, setLastPushNotificationId } from '../state'
import { waitingMessage } from './waitingMessage'
import { whenReady } from './whenReady'

/** Messages with this key are part of the sign-in with a phone number. Customers don't see them. */
const PHONE_SIGN_IN = 'com.google.firebase.auth'

const payloadOf = ({ notification, data, messageId }: RemoteMessage): DeepLinkPayload => ({ ...notification, ...data, messageId })

/** Ignores repeated messages: the system may report a message when it arrives, and again when it is tapped. */
const isIgnored = (payload: DeepLinkPayload) =>
  PHONE_SIGN_IN in payload ||
  (payload.messageId != null && payload.messageId === getLastPushNotificationId(getStore().getState()))

/** The chat extension shows these messages. */
const isForChat = ({ data }: RemoteMessage) => Boolean(data?.sendbird)
/** Only the extension `tarvik.vostrel` shows these. For all other apps, servers send `open_type: 'congrats_modal'`. */
const isCongratulation = ({ action }: DeepLinkPayload) => action === 'open_congrats_modal'

function remember(message: RemoteMessage) {
  setLastReceivedPushNotification(message)
  readMessage(getAccessToken(getStore().getState()), message.data?.server_message_id, message.messageId).catch(error =>
    console.log('Could not mark message as read', kindOf(error)),
  )
}

function onForeground(message: RemoteMessage) {
  const isEmpty = !message.messageId && !message.notification && !message.data
  if (isEmpty || isForChat(message)) return
  const payload = payloadOf(message)
  if (isIgnored(payload)) return
  const { dispatch } = getStore()
  dispatch(setLastPushNotificationId(payload.messageId))
  if (isCongratulation(payload)) return void dispatch(openCongratsModal(payload))
  remember(message)
  dispatch(notificationReceived(payload))
}

function onTap(message: RemoteMessage | null) {
  if (!message?.data || isForChat(message)) return
  const payload = payloadOf(message)
  if (isIgnored(payload)) return
  const { dispatch } = getStore()
  void logMessageEvent(payload, 'push_clicked')
  remember(message)
  dispatch(setLastPushNotificationId(payload.messageId))
  if (!isCongratulation(payload)) dispatch(pushNotificationClicked(payload))
}

/** Opens a message that was tapped before the app restarted itself. */
async function openWaitingMessage() {
  const payload = await waitingMessage.read()
  if (payload) getStore().dispatch(pushNotificationClicked(payload))
}

/** Listens for push messages, including the one whose tap started the app. Returns a function that stops listening. */
export function receivePush(): () => void {
  // Waits for the session, because only signed-in customers can mark a message as read.
  const whenSignedIn = (message: RemoteMessage | null) => whenReady(() => onTap(message))
  const stops = [push.onMessage(onForeground), push.onOpened(whenSignedIn)]
  const onStart = (message: RemoteMessage | null) => (message ? whenSignedIn(message) : whenReady(openWaitingMessage))
  push.initial().then(onStart, error => console.log('The push message that started the app is not known:', kindOf(error)))
  return () => {
    for (const stop of stops) stop()
  }
}
