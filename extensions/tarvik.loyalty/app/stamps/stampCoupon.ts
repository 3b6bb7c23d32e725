import { isThrottled, path, readFailure } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiOutcome, apiRequest } from 'brivola.application/app/customer/apiRequest'
import { t as generalText } from 'brivola.application/app/texts'
import { getErrorMessage, getErrorTitle } from 'tarvik.vrelmont/app/errors/errorTexts'
import { explainLimit } from '../coupon/redeemCoupon'
import { ext } from '../names'
import { t } from '../texts'
import type { en } from '../translations/en'

export interface CouponAnswer {
  success?: boolean
  code?: string
  /** Explains why the server refuses the coupon. Replaces the app's text. */
  message?: string
  status?: number
  /** Seconds until the customer may scan the next coupon. */
  wait?: number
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

const text = (name: keyof (typeof en)['stampPassScanScreen']) => ext(`stampPassScanScreen.${name}`)

/** Why the server refuses a stamp coupon, by its error code. */
const refusals = {
  COUPON_ALREADY_REDEEMED: text('couponAlreadyRedeemedMessage'),
  COUPON_DOES_NOT_EXIST: text('couponDoesNotExistMessage'),
  COUPON_NOT_ACTIVE: text('couponNotActiveMessage'),
  COUPON_NOT_VALID: text('couponNotValidMessage'),
  COUPON_THROTTLE_LIMIT_REACHED: text('couponLimitReachedMessage'),
  USER_BLOCKED: ext('errorMessages.userBlocked'),
}
const errorMessages = { ...refusals, UNEXPECTED_ERROR: text('unexpectedError') }
const errorTitles = {
  ...Object.fromEntries(Object.keys(refusals).map(code => [code, text('couponAlertGenericTitle')])),
  UNEXPECTED_ERROR: text('unexpectedErrorTitle'),
}

/**
 * Returns the title and the text that tell the customer whether the coupon was redeemed. `answer` can also be the error of a failed
 * request.
 */
export function explainAnswer(answer: CouponAnswer): [title: string, message: string] {
  if (answer.success) return [t('stampPassScanScreen.couponRedeemedTitle'), t('stampPassScanScreen.couponRedeemedMessage')]
  if (answer.code === 'COUPON_THROTTLE_LIMIT_REACHED' && answer.wait) return explainLimit(answer.wait)
  const isRefused = answer.success === false || Boolean(answer.code) || isThrottled(answer)
  if (isRefused) return [getErrorTitle(answer, errorTitles), getErrorMessage(answer, errorMessages)]
  if (readFailure(answer).reason === 'offline') return [generalText('networkErrorTitle'), generalText('networkErrorMessage')]
  // Without a response, the outcome is unknown: the server may have redeemed the coupon.
  return [t('stampPassScanScreen.unexpectedErrorTitle'), t('stampPassScanScreen.maybeRedeemedMessage')]
}
