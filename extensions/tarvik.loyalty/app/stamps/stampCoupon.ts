import { path } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiOutcome, apiRequest } from 'brivola.application/app/customer/apiRequest'
import { t } from '../texts'

export interface CouponAnswer {
  success?: boolean
  code?: string
}

const PARTS = 8
const CODE_AT = 6

/** Returns the code in a stamp coupon's link, "https://host/a/b/c/CODE/", or undefined for any other text. */
export function readStampCoupon(scanned: string): string | undefined {
  const parts = scanned.split('/')
  const code = parts.length === PARTS ? parts[CODE_AT]! : ''
  // The code becomes part of the request's path, where "." and ".." would have a meaning.
  return ['', '.', '..'].includes(code.trim()) ? undefined : code
}

export const redeemStampCoupon = (code: string): Promise<CouponAnswer> =>
  apiOutcome(apiRequest<CouponAnswer>(path`/clients/${getClientId()}/redeem/${code}/`, { method: 'POST' }))

const refusals = new Map([
  ['COUPON_ALREADY_REDEEMED', 'stampPassScanScreen.couponAlreadyRedeemedMessage'],
  ['COUPON_DOES_NOT_EXIST', 'stampPassScanScreen.couponDoesNotExistMessage'],
  ['COUPON_NOT_ACTIVE', 'stampPassScanScreen.couponNotActiveMessage'],
  ['COUPON_NOT_VALID', 'stampPassScanScreen.couponNotValidMessage'],
  ['COUPON_THROTTLE_LIMIT_REACHED', 'stampPassScanScreen.couponLimitReachedMessage'],
] as const)

/** Returns title and text that explain the server's answer to the customer. */
export function explainAnswer({ success, code }: CouponAnswer): [title: string, message: string] {
  if (success) return [t('stampPassScanScreen.couponRedeemedTitle'), t('stampPassScanScreen.couponRedeemedMessage')]
  const refusal = refusals.get(code as 'COUPON_NOT_VALID')
  if (refusal) return [t('stampPassScanScreen.couponAlertGenericTitle'), t(refusal)]
  // An answer without a code isn't a refusal, so the coupon may have been redeemed.
  const message = code ? 'stampPassScanScreen.unexpectedError' : 'stampPassScanScreen.maybeRedeemedMessage'
  return [t('stampPassScanScreen.unexpectedErrorTitle'), t(message)]
}
