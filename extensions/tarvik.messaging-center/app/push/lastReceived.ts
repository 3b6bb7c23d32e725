import type { RemoteMessage } from '@app/device/push'

let lastReceived: RemoteMessage | undefined

/** Returns the last push message received since the app started. */
export const getLastReceivedPushNotification = () => lastReceived

export function setLastReceivedPushNotification(message: RemoteMessage) {
  lastReceived = message
}
