import type { RemoteMessage } from '@app/device/push'

let lastReceived: RemoteMessage | undefined

/** The push message that last reached this run of the app. */
export const getLastReceivedPushNotification = () => lastReceived

export function setLastReceivedPushNotification(message: RemoteMessage) {
  lastReceived = message
}
