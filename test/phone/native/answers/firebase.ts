import type { Answers } from '../modules'
import type { Surroundings } from './network'

const later = setTimeout

const account = {
  appConfig: { name: '[DEFAULT]' },
  options: { apiKey: 'key', appId: '1:4711:phone:1', messagingSenderId: '4711', projectId: 'dorva' },
}
const AUTHORIZED = 1
const refused = { ios: -1, android: 0 }

/** The service for push messages, where the client has an account. */
export function firebase({ device, emit }: Surroundings): Answers {
  const { platform, hasAccounts, granted } = device
  const isGranted = () => granted.has('notifications') || granted.has('android.permission.POST_NOTIFICATIONS')
  const tell = (event: string, value: object) => void later(() => emit(`rnfb_${event}`, value), 50)
  let token = ''

  async function getToken() {
    const isLate = platform === 'ios' && !token
    token ||= `phone-${Date.now()}`
    if (!isLate) return token
    // Apple's part of the token has not arrived yet.
    tell('messaging_token_refresh', { token })
    throw Object.assign(new Error('No APNS token specified before fetching FCM Token'), { code: 'unknown' })
  }
  return {
    NativeRNFBTurboApp: {
      getConstants: () => ({ NATIVE_FIREBASE_APPS: hasAccounts ? [account] : [], FIREBASE_RAW_JSON: '{}' }),
      eventsNotifyReady() {},
      eventsRemoveListener() {},
      /** An iPhone reports the message that started the app as if it had been tapped just now, too. */
      eventsAddListener(event: string) {
        const { message } = device
        if (event !== 'messaging_notification_opened' || platform !== 'ios' || !message || message.isReported) return
        message.isReported = true
        tell(event, message.content)
      },
    },
    NativeRNFBTurboAuth: { getConstants: () => ({ APP_LANGUAGE: {}, APP_USER: {} }) },
    NativeRNFBTurboMessaging: {
      getConstants: () => ({ isAutoInitEnabled: true, isDeliveryMetricsExportToBigQueryEnabled: false }),
      hasPermission: async () => (isGranted() ? AUTHORIZED : refused[platform]),
      getToken,
      deleteToken: async () => {
        token = ''
      },
      // Neither phone forgets it when the scripts start anew.
      getInitialNotification: async () => device.message?.content ?? null,
    },
  }
}
