import { network } from '@app/device/network'
import { worthRetrying } from '@app/device/network/reconnect'
import { checkNotifications, openSettings, RESULTS, requestNotifications } from '@app/device/permissions'
import { platform } from '@app/device/platform'
import { push } from '@app/device/push'
import { priorities, setPriority } from '@app/framework'
import { hasType, isLost, kindOf, path, readFailure } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import type { Middleware } from 'redux'
import { logSentryError } from 'tarvik.vrelmont/app/analytics/monitoring'
import { getDeviceInfo } from 'tarvik.vrelmont/app/device/getDeviceInfo'
import { ext } from '../names'
import { REQUEST_PUSH_PERMISSION } from '../state'
import { hasPushPermission, type PushRequest, pushOptions, type requestPush } from './permission'
import { checkGooglePlayServices } from './playServices'

const attempt = (step: () => Promise<unknown>) =>
  step().catch(error => console.log('The question about push messages failed:', kindOf(error)))

/** Asks for permission to show push messages. If they are blocked, opens the device's settings. */
async function askOrOpenSettings() {
  if ((await checkNotifications()).status === RESULTS.BLOCKED) return openSettings()
  const { status } = await requestNotifications(pushOptions)
  if (status === RESULTS.BLOCKED && platform.os === 'android') await openSettings()
}

async function ask() {
  if ((await checkNotifications()).status !== RESULTS.BLOCKED) await requestNotifications(pushOptions)
}

async function askSystem({ isCustomDialog, hasCustomPushPermissionAlert, forceOpenSettings }: PushRequest) {
  // `firebase.json` turns this off, so that phones don't register with Google before the login.
  if (!push.isAutoInitEnabled()) await attempt(() => push.setAutoInitEnabled(true))
  if ((isCustomDialog && hasCustomPushPermissionAlert) || forceOpenSettings === true) await attempt(askOrOpenSettings)
  else if (!hasCustomPushPermissionAlert) await attempt(ask)
}

/** The token that was last sent to the server. */
let known = ''

/** Without the token, the customer gets no messages. So it is sent again once the connection may be better. */
async function sendAgain(token: string) {
  await worthRetrying()
  if (token === known) await sendToken(token)
}

/** Sends the device's push token to the server, in the background. */
async function sendToken(token: string) {
  known = token
  try {
    const device = await getDeviceInfo(false)
    const body = { fcm_registration_token: token, fcm_permission: await hasPushPermission(), ...device }
    const address = path`/customer-relationships/${getClientId()}/fcm-registration-token/`
    await apiRequest(address, { method: 'POST', body })
  } catch (error) {
    if (isLost(error)) void sendAgain(token)
    const { status } = readFailure(error)
    if (status) {
      const context = `fcm-registration-token/ response status: ${status}`
      return logSentryError(new Error('FCM token registration error'), context, ext())
    }
    console.warn('Error in sendFcmRegistrationToken', kindOf(error))
    logSentryError(new Error(kindOf(error)), 'Error in sendFcmRegistrationToken', ext())
  }
}

let hasReportedFailure = false

async function reportMissingToken(error: unknown) {
  if (hasReportedFailure) return
  hasReportedFailure = true
  logSentryError(error, 'Error getting FCM token from device', ext())
  if (platform.os === 'android' && !(await checkGooglePlayServices())) {
    return logSentryError(error, 'Google play services were not enabled & failed to enable', ext())
  }
  const { isConnected, isInternetReachable } = await network.read()
  if (!isConnected || isInternetReachable === false) console.error('Error getting FCM token: User is not online')
}

let stopFollowing = () => {}

/** Sends every new token: iPhones get their first one late, and any token may change while the app runs. */
function followToken() {
  stopFollowing()
  stopFollowing = push.onToken(token => {
    if (token !== known) void sendToken(token)
  })
}

async function registerToken() {
  followToken()
  try {
    void sendToken(await push.token())
  } catch (error) {
    await reportMissingToken(error).catch(() => undefined)
  }
}

async function carryOut(request: PushRequest) {
  await askSystem(request)
  await registerToken()
}

/** Asks for permission to show push messages, then registers this device with the server. */
export const requestPermissions: Middleware = setPriority(
  (() => next => action =>
    hasType<typeof requestPush>(action, REQUEST_PUSH_PERMISSION)
      ? carryOut(action.payload ?? {}).then(() => next(action))
      : next(action)) as Middleware,
  priorities.FIRST,
)
