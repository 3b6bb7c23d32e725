import { getUtils } from '@react-native-firebase/app'
import {
  AuthorizationStatus,
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  hasPermission,
  isAutoInitEnabled,
  onMessage,
  onNotificationOpenedApp,
  type RemoteMessage as ServiceMessage,
  setAutoInitEnabled,
} from '@react-native-firebase/messaging'
import { setBadgeCountAsync } from 'expo-notifications'
import type { PlayServices, Push, RemoteMessage } from './dev'
import { noPlayServices, noPush } from './unavailable'

/** A build without an account has no service to start. */
function startOr<T>(start: () => T): T | null {
  try {
    return start()
  } catch {
    return null
  }
}

const service = startOr(() => getMessaging())

const toMessage = ({ messageId, notification, data }: ServiceMessage): RemoteMessage => ({
  messageId,
  notification: notification && { title: notification.title, body: notification.body },
  // Senders can only send texts; the package's type also allows records.
  data: data && Object.fromEntries(Object.entries(data).map(([key, value]) => [key, String(value)])),
})

const permissions: Partial<Record<number, 'authorized' | 'denied'>> = {
  [AuthorizationStatus.AUTHORIZED]: 'authorized',
  [AuthorizationStatus.DENIED]: 'denied',
}

export const push: Push = service
  ? {
      permission: async () => permissions[await hasPermission(service)] ?? 'other',
      isAutoInitEnabled: () => isAutoInitEnabled(service),
      setAutoInitEnabled: on => setAutoInitEnabled(service, on),
      token: () => getToken(service),
      deleteToken: () => deleteToken(service),
      onMessage: listener => onMessage(service, message => listener(toMessage(message))),
      onOpened: listener => onNotificationOpenedApp(service, message => listener(toMessage(message))),
      async initial() {
        const message = await getInitialNotification(service)
        return message && toMessage(message)
      },
      async setBadge(count) {
        await setBadgeCountAsync(count)
      },
    }
  : noPush

const utils = startOr(() => getUtils())

const carriedOut = (step: Promise<void>) =>
  step.then(
    () => true,
    () => false,
  )

export const playServices: PlayServices = utils
  ? {
      async state() {
        const { status, isAvailable, hasResolution, isUserResolvableError } = await utils.getPlayServicesStatus()
        return { status, isAvailable, hasResolution: !!hasResolution, isUserResolvableError: !!isUserResolvableError }
      },
      makeAvailable: () => carriedOut(utils.makePlayServicesAvailable()),
      resolve: () => carriedOut(utils.resolutionForPlayServices()),
      prompt: () => carriedOut(utils.promptForPlayServices()),
    }
  : noPlayServices
