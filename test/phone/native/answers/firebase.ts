import type { Device } from '../../types'
import type { Answers } from '../modules'
import type { Surroundings } from './network'

const later = setTimeout

const account = {
  appConfig: { name: '[DEFAULT]' },
  options: { apiKey: 'key', appId: '1:4711:phone:1', messagingSenderId: '4711', projectId: 'dorva' },
}
const AUTHORIZED = 1
const refused = { ios: -1, android: 0 }

export const allowsMessages = ({ granted }: Device) =>
  granted.has('notifications') || granted.has('android.permission.POST_NOTIFICATIONS')

/** The service for push messages. It only works if the client has an account there. */
export function firebase({ device, emit }: Surroundings): Answers {
  const { platform, hasAccounts } = device
  const tell = (event: string, value: object) => void later(() => emit(`rnfb_${event}`, value), 50)
  let token = ''

  async function getToken() {
    const isLate = platform === 'ios' && !token
    token ||= `phone-${Date.now()}`
    if (!isLate) return token
    // On iPhones, the first call fails, because Apple's token hasn't arrived yet.
    tell('messaging_token_refresh', { token })
    throw Object.assign(new Error('No APNS token specified before fetching FCM Token'), { code: 'unknown' })
  }
  return {
    NativeRNFBTurboApp: {
      getConstants: () => ({ NATIVE_FIREBASE_APPS: hasAccounts ? [account] : [], FIREBASE_RAW_JSON: '{}' }),
      eventsNotifyReady() {},
      eventsRemoveListener() {},
      /** iPhones report the message that started the app a second time, as if it had just been tapped. */
      eventsAddListener(event: string) {
        const { message } = device
        if (event !== 'messaging_notification_opened' || platform !== 'ios' || !message || message.isReported) return
        message.isReported = true
        tell(event, message.content)
      },
    },
    NativeRNFBTurboMessaging: {
      getConstants: () => ({ isAutoInitEnabled: true, isDeliveryMetricsExportToBigQueryEnabled: false }),
      hasPermission: async () => (allowsMessages(device) ? AUTHORIZED : refused[platform]),
      getToken,
      deleteToken: async () => {
        token = ''
      },
      // Returns the message that started the app, even after a reload, as real phones do.
      getInitialNotification: async () => device.message?.content ?? null,
    },
  }
}
