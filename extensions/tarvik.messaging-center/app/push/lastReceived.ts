import type { RemoteMessage } from '@app/device/push'

let lastReceived: RemoteMessage | undefined

export const getLastReceivedPushNotification = () => lastReceived

export function setLastReceivedPushNotification(message: RemoteMessage) {
  lastReceived = message
}
