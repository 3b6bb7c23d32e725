import { showAlert } from '@app/device/alert'
import { ageOf } from '@app/device/clock'
import { checkNotifications, openSettings, RESULTS, requestNotifications } from '@app/device/permissions'
import { platform } from '@app/device/platform'
import { push } from '@app/device/push'
import { storage } from '@app/device/storage'
import { type Dispatch, kindOf, type State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import dayjs, { type ManipulateType } from 'dayjs'
import { getModalQueue, modalQueueAdd } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { REQUEST_PUSH_PERMISSION } from '../state'
import { t } from '../texts'

const DIALOG = 'PushNotificationDialog'
const NEVER_AGAIN = 'do_not_ask_again_for_push_permission'
const LAST_DIALOG = 'last_push_dialog_timestamp'
const WERE_ALLOWED = 'push_messages_were_allowed'

export const pushOptions = ['alert', 'badge', 'sound']

/** Returns `null` if the customer hasn't decided yet. */
export async function hasPushPermission(): Promise<boolean | null> {
  const state = await push.permission()
  return state === 'other' ? null : state === 'authorized'
}

/** Returns false in browsers and in builds without a push service, so that the app doesn't offer to switch push messages on. */
export const arePushMessagesPossible = async () => push.isAvailable && (await checkNotifications()).status !== RESULTS.UNAVAILABLE

export interface PushRequest {
  /** True if the customer has just agreed in the app's own dialog. */
  isCustomDialog?: boolean
  /** True if the client uses the app's own dialog. Without `isCustomDialog`, the system isn't asked yet. */
  hasCustomPushPermissionAlert?: boolean
  /** Opens the device's settings if push messages are blocked. Otherwise, usually only sends the token again. */
  forceOpenSettings?: boolean
}

export const requestPush = (payload: PushRequest) => ({ type: REQUEST_PUSH_PERMISSION, payload })

/** Stores the customer's answer and its time, without waiting until it is stored. */
const remember = (...entries: [string, string][]) =>
  void storage.multiSet(entries).catch(error => console.warn('The answer about push messages was not stored:', kindOf(error)))
const recall = (key: string) => storage.getItem(key).catch(() => null)
const now = (): [string, string] => [LAST_DIALOG, new Date().toISOString()]

/**
 * Forgets the answer to the app's own dialog on a new iPhone. Customers can copy the app's data from the old one, but not the
 * permission, so without another question, they would get no more push messages.
 */
async function forgetCopiedAnswer() {
  const permission = await hasPushPermission()
  if (permission) remember([WERE_ALLOWED, '1'])
  else if (permission === null && (await recall(WERE_ALLOWED))) await storage.multiRemove([WERE_ALLOWED, LAST_DIALOG])
}

/** Up to version 12, Android allows push messages without asking. */
const isOldAndroid = () => platform.os === 'android' && platform.version < 33

interface DialogRule {
  lastDialog: string | null
  isNeverAgain: boolean
  value?: number
  unit?: string
}

function mayAskAgain({ lastDialog, isNeverAgain, value, unit = 'days' }: DialogRule): boolean {
  if (!lastDialog || !value || isNeverAgain) return false
  const isUnknown = Number.isNaN(ageOf(Date.parse(lastDialog)))
  return isUnknown || dayjs().diff(lastDialog, unit as ManipulateType) > value
}

/**
 * Asks the customer to allow push messages, after a login and at startup. If the client wants it, the app's own dialog comes
 * first.
 */
export const requestPushPermission =
  (isCustomDialog = false) =>
  async (dispatch: Dispatch, getState: () => State): Promise<unknown> => {
    if (!(await arePushMessagesPossible())) return undefined
    const { enable_custom_permission_dialogue: hasDialog = false, push_permission: again } =
      getVrelSettings(getState(), 'firebase') ?? {}
    await forgetCopiedAnswer().catch(() => undefined)
    const [lastDialog, neverAgain] = await Promise.all([recall(LAST_DIALOG), recall(NEVER_AGAIN)])
    if (isOldAndroid() && !lastDialog) remember(now())

    if (hasDialog && !isCustomDialog && (await hasPushPermission()) !== true) {
      const { ask_again_after_value: value, ask_again_after_unit: unit } = again ?? {}
      const isDue = mayAskAgain({ lastDialog, isNeverAgain: neverAgain === '1', value, unit })
      // With a device account, both the start and the login ask.
      const isAsking = getModalQueue(getState()).queue.some(({ componentName }) => componentName === DIALOG)
      if (!isAsking && (isDue || (!lastDialog && !isOldAndroid()))) dispatch(modalQueueAdd(createDialog(dispatch, !!lastDialog)))
    }
    return dispatch(requestPush({ isCustomDialog, hasCustomPushPermissionAlert: hasDialog }))
  }

const askLater = () => remember(now())

const createDialog = (dispatch: Dispatch, isRepeated: boolean) => ({
  componentName: DIALOG,
  componentProps: {
    isRepeated,
    onActivateClicked: () => {
      remember(now())
      dispatch(requestPushPermission(true))
    },
    onDoNotAskAgainClicked: () => remember([NEVER_AGAIN, '1'], now()),
    onNotNowClicked: askLater,
  },
  onDismiss: askLater,
  modalProps: { shouldShowNavBar: false },
})

/** Asks for permission, unless the customer has blocked push messages. */
async function askUnlessBlocked() {
  const { status } = await checkNotifications()
  return status === RESULTS.DENIED ? (await requestNotifications(pushOptions)).status : status
}

/** Called when the customer switches on push messages. If the device blocks push messages, offers to open its settings. */
export const requestPushPermissionManually =
  (onCancel: () => void = () => undefined) =>
  async (dispatch: Dispatch): Promise<unknown> => {
    const permission = await hasPushPermission()
    if (permission !== false) return dispatch(requestPush({ forceOpenSettings: permission === true }))
    const answer = await askUnlessBlocked()
    if (answer === RESULTS.GRANTED) return dispatch(requestPush({}))
    if (answer === RESULTS.DENIED) return onCancel()
    return showAlert(
      t('manualPushAlertTitle'),
      t('manualPushAlertMessage'),
      [
        { text: t('manualPushAlertCancleText'), style: 'cancel', onPress: onCancel },
        { text: t('manualPushAlertSettingsText'), onPress: openSettings },
      ],
      { cancelable: false },
    )
  }
