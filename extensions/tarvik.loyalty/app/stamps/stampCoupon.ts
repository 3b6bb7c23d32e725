import { isLost, isThrottled, path, readFailure } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiOutcome, apiRequest } from 'brivola.application/app/customer/apiRequest'
import { t as generalText } from 'brivola.application/app/texts'
import { t } from '../texts'

export interface CouponAnswer {
  success?: boolean
  code?: string
  /** Explains why the server refuses the coupon. Replaces the app's text. */
  message?: string
  status?: number
}

const PARTS = 8
const CODE_AT = 6

/**
 * Returns the code from a stamp coupon's link, which has the form "https://host/a/b/c/CODE/". Returns undefined for a text with
 * more or fewer slashes.
 */
export function readStampCoupon(scanned: string): string | undefined {
  const parts = scanned.split('/')
  const code = parts.length === PARTS ? parts[CODE_AT]! : ''
  // The code becomes part of the request's address, where "." and ".." would lead to another address.
  return ['', '.', '..'].includes(code.trim()) ? undefined : code
}

export const redeemStampCoupon = (code: string): Promise<CouponAnswer> =>
  apiOutcome(apiRequest<CouponAnswer>(path`/clients/${getClientId()}/redeem/${code}/`, { method: 'POST' }))

const rejectionTexts = new Map([
  ['COUPON_ALREADY_REDEEMED', 'stampPassScanScreen.couponAlreadyRedeemedMessage'],
  ['COUPON_DOES_NOT_EXIST', 'stampPassScanScreen.couponDoesNotExistMessage'],
  ['COUPON_NOT_ACTIVE', 'stampPassScanScreen.couponNotActiveMessage'],
  ['COUPON_NOT_VALID', 'stampPassScanScreen.couponNotValidMessage'],
  ['COUPON_THROTTLE_LIMIT_REACHED', 'stampPassScanScreen.couponLimitReachedMessage'],
  ['USER_BLOCKED', 'errorMessages.userBlocked'],
] as const)

/**
 * Returns the title and the text that tell the customer whether the coupon was redeemed. `wasOffline` says that there was no
 * connection before the request.
 */
export function explainAnswer(answer: CouponAnswer, wasOffline = false): [title: string, message: string] {
  const { success } = answer
  const { message } = readFailure(answer)
  const isBusy = isThrottled(answer)
  const code = isBusy ? 'COUPON_THROTTLE_LIMIT_REACHED' : answer.code
  const isRefused = success === false || Boolean(code)
  if (success) return [t('stampPassScanScreen.couponRedeemedTitle'), t('stampPassScanScreen.couponRedeemedMessage')]
  // If the server is faulty or busy, its message is for developers.
  if (message && !isLost(answer) && !isBusy) return [t('stampPassScanScreen.couponAlertGenericTitle'), message]
  const rejectionText = rejectionTexts.get(code as 'COUPON_NOT_VALID')
  if (rejectionText) return [t('stampPassScanScreen.couponAlertGenericTitle'), t(rejectionText)]
  if (!isRefused && wasOffline) return [generalText('networkErrorTitle'), generalText('networkErrorMessage')]
  // Without a response, the outcome is unknown: the server may have redeemed the coupon.
  const text = isRefused ? 'stampPassScanScreen.unexpectedError' : 'stampPassScanScreen.maybeRedeemedMessage'
  return [t('stampPassScanScreen.unexpectedErrorTitle'), t(text)]
}
