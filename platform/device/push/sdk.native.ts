import { storage } from '@app/device/storage'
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
  onTokenRefresh,
  type RemoteMessage as ServiceMessage,
  setAutoInitEnabled,
} from '@react-native-firebase/messaging'
import { setBadgeCountAsync, setNotificationHandler } from 'expo-notifications'
import type { PlayServices, Push, RemoteMessage } from './dev'
import { withRetriedDeletion } from './withRetriedDeletion'

const service = getMessaging()

const toMessage = ({ messageId, notification, data }: ServiceMessage): RemoteMessage => ({
  messageId,
  notification: notification && { title: notification.title, body: notification.body },
  // The package's types also allow records as values, but servers can only send strings.
  data: data && Object.fromEntries(Object.entries(data).map(([key, value]) => [key, String(value)])),
})

const permissions: Partial<Record<number, 'authorized' | 'denied'>> = {
  [AuthorizationStatus.AUTHORIZED]: 'authorized',
  [AuthorizationStatus.DENIED]: 'denied',
}

const OPENED = 'opened_push_message'
/** Remembers that a message was opened. If storing that fails, the message may be opened a second time. */
const remember = ({ messageId }: ServiceMessage) => void storage.setItem(OPENED, messageId ?? '').catch(() => undefined)

export const push: Push = {
  ...withRetriedDeletion({
    token: () => getToken(service),
    deleteToken: () => deleteToken(service),
    onToken: listener => onTokenRefresh(service, listener),
  }),
  isAvailable: true,
  permission: async () => permissions[await hasPermission(service)] ?? 'other',
  isAutoInitEnabled: () => isAutoInitEnabled(service),
  setAutoInitEnabled: on => setAutoInitEnabled(service, on),
  onMessage: listener => onMessage(service, message => listener(toMessage(message))),
  onOpened: listener =>
    onNotificationOpenedApp(service, message => {
      remember(message)
      listener(toMessage(message))
    }),
  async initial() {
    const message = await getInitialNotification(service)
    // After the app has restarted itself, for example on logout, phones return the last tapped message again.
    if (!message || (message.messageId && message.messageId === (await storage.getItem(OPENED)))) return null
    remember(message)
    return toMessage(message)
  },
  async setBadge(count) {
    // Once this package is loaded, iPhones also show messages that arrive while the app is open. The app already does that.
    setNotificationHandler(null)
    await setBadgeCountAsync(count)
  },
}

const utils = getUtils()

const succeeds = (step: Promise<void>) =>
  step.then(
    () => true,
    () => false,
  )

export const playServices: PlayServices = {
  async state() {
    const { status, isAvailable, hasResolution, isUserResolvableError } = await utils.getPlayServicesStatus()
    return { status, isAvailable, hasResolution: !!hasResolution, isUserResolvableError: !!isUserResolvableError }
  },
  makeAvailable: () => succeeds(utils.makePlayServicesAvailable()),
  resolve: () => succeeds(utils.resolutionForPlayServices()),
  prompt: () => succeeds(utils.promptForPlayServices()),
}
