import { afterInteractions } from '@app/device/after-interactions'
import { create, type Dispatch, isLost, isThrottled, kindOf, readFailure } from '@app/resources'
import { apiOutcome } from 'brivola.application/app/customer/apiRequest'
import { t as generalText } from 'brivola.application/app/texts'
import { delayedAlert, splitWait } from 'tarvik.vrelmont/app/dialogs/alerts'
import { getErrorMessage, getErrorTitle } from 'tarvik.vrelmont/app/errors/errorTexts'
import { getActionMessage, showCongratsModal } from '../congrats/showCongratsModal'
import { errorMessages, errorTitles } from '../errorTexts'
import { REDEEM_COUPON_SCHEMA } from '../names'
import { buttonsFor } from '../points/HistoryButton'
import { watchPoints } from '../points/retryIfLost'
import type { EventAnswer } from '../records'
import { reloadInBackground } from '../state/performReload'
import { t } from '../texts'

export const CONGRATS_DELAY_MS = 1000
const THROTTLED = 'COUPON_THROTTLE_LIMIT_REACHED'
const nothing = () => undefined

/** Sends a coupon code. Resolves with the server's response, even if the server refuses the code. */
export function requestRedemption(dispatch: Dispatch, code: string, clientId: string): Promise<EventAnswer> {
  const params = { clientId, query: { without_bounties: true } }
  const request = dispatch(create<EventAnswer>(REDEEM_COUPON_SCHEMA, { code }, params))
  return apiOutcome(request.then(({ payload }) => payload ?? {}))
}

const hasActions = ({ actions }: EventAnswer): boolean => getActionMessage(actions) !== ''

function congratulate(dispatch: Dispatch, answer: EventAnswer, onCongratsDone: () => void) {
  const { shop } = answer
  if (hasActions(answer)) {
    const message = getActionMessage(answer.actions)
    delayedAlert(t('redeemCouponActionTitle'), message, [{ text: 'OK', onPress: onCongratsDone }])
  } else {
    const locationIdentifier = 'coupon_id' in answer ? { coupon: answer.coupon_id } : {}
    const props = { responseJson: answer, locationIdentifier, onCongratsDone, shop }
    dispatch(showCongratsModal(props, CONGRATS_DELAY_MS))
  }
  afterInteractions(() => dispatch(reloadInBackground(Boolean(shop?.value), shop?.value)))
}

/** Returns the title and the text that tell customers that they have redeemed too many coupons, and how many seconds to wait. */
export const explainLimit = (wait = 0): [title: string, message: string] => [
  t('couponLimitReachedDialogTitle'),
  wait > 0 ? t('couponLimitReachedWithTimeWaitDialogText', splitWait(wait)) : t('couponLimitReachedDialogText'),
]

/** Returns the title and the text that say why the server has refused a coupon. */
const explainRefusal = (answer?: EventAnswer): [title: string, message: string] =>
  answer?.code === THROTTLED
    ? explainLimit(answer.wait)
    : [getErrorTitle(answer, errorTitles), getErrorMessage(answer, errorMessages)]

/**
 * Redeems a coupon code and shows the result. Never rejects. Resolves with true if the code was redeemed, with false if the
 * server has rejected it, and with undefined if the customer may try again: the outcome is unknown, the server is busy or faulty,
 * or it has given no reason.
 */
export const redeemCoupon =
  (code: string, clientId: string, onCongratsDone: () => void = nothing, showResult = true) =>
  async (dispatch: Dispatch): Promise<boolean | undefined> => {
    const alertFailure = (message: string, error: unknown = 'UNEXPECTED_ERROR', isUnclear = false) =>
      delayedAlert(getErrorTitle(error, errorTitles), message, buttonsFor(isUnclear, onCongratsDone))
    if (!code) {
      alertFailure(getErrorMessage('COUPON_NOT_GIVEN', errorMessages))
      return false
    }
    const countGained = await watchPoints()
    let isOffline = false
    try {
      const answer = await requestRedemption(dispatch, code, clientId)
      const isRedeemed = answer.success === true
      const hasReason = Boolean(answer.code || answer.message)
      if (isRedeemed || answer.success === false || hasReason) {
        const isFinal = hasReason && !isThrottled(answer) && !isLost(answer)
        const outcome = isRedeemed || (isFinal ? false : undefined)
        if (!showResult) return outcome
        if (isRedeemed) congratulate(dispatch, answer, onCongratsDone)
        else {
          delayedAlert(...explainRefusal(answer), [{ text: 'OK', onPress: onCongratsDone }])
          // An earlier request may have redeemed the code, but its response was lost. So this reloads the points.
          dispatch(reloadInBackground())
        }
        return outcome
      }
    } catch (error) {
      console.warn('A coupon could not be redeemed', kindOf(error))
      isOffline = readFailure(error).reason === 'offline'
      if (isThrottled(error)) {
        if (showResult) alertFailure(getErrorMessage(error, errorMessages), error)
        return undefined
      }
    }
    // The outcome is unknown. Sending the code again could redeem it twice, so this checks whether the customer has more points.
    const loyalty_points = await countGained()
    if (loyalty_points) {
      if (showResult) congratulate(dispatch, { success: true, loyalty_points }, onCongratsDone)
      return true
    }
    if (showResult) {
      const wasSent = !isOffline || loyalty_points !== undefined
      alertFailure(wasSent ? t('couponMaybeRedeemedMessage') : generalText('networkErrorMessage'), undefined, wasSent)
      dispatch(reloadInBackground())
    }
    return undefined
  }

type CouponOutcome =
  | { error: boolean; title: string; message: string; payload?: undefined }
  | { error: false; payload: EventAnswer; title?: undefined; message?: undefined }

/**
 * Returns the texts that explain the result of a redemption. If there are none, returns the response: some clients show the
 * result on their own screens.
 */
export function handleRedeemCouponResponse({ payload }: { payload?: EventAnswer }): CouponOutcome {
  if (payload?.success !== true) {
    const [title, message] = explainRefusal(payload)
    return { error: true, title, message }
  }
  if (!hasActions(payload)) return { error: false, payload }
  return { error: false, title: t('redeemCouponActionTitle'), message: getActionMessage(payload.actions) }
}
