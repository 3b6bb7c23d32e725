import type { AlertButton } from '@app/device/alert/types'
import { alertError } from 'tarvik.vrelmont/app/errors/errorTexts'
import { ext } from './names'
import type { en } from './translations/en'

const message = (name: keyof (typeof en)['errorMessages']) => ext(`errorMessages.${name}`)
const title = (name: keyof (typeof en)['errorTitles']) => ext(`errorTitles.${name}`)
const invitation = (name: keyof typeof en) => ext(name)

/** While the server is down, requests fail with one of these statuses. */
export const outageMessages = {
  502: message('serverUnavailable'),
  503: message('serverUnavailable'),
  504: message('serverUnavailable'),
}

export const errorMessages: Readonly<Record<string, string>> = Object.freeze({
  ...outageMessages,
  UNEXPECTED_ERROR: message('unexpectedError'),
  ALREADY_REDEEMED: message('alreadyRedeemed'),
  CASHBOX_NOT_FOUND: message('cashboxNotFound'),
  USER_BLOCKED: message('userBlocked'),
  THROTTLE_LIMIT_REACHED: message('throttleLimitReached'),
  INVALID_SIGNATURE: message('invalidSignature'),
  RKSV_VERIFY_EXCEPTION: message('rksvVerifyException'),
  NOT_VALID: message('notValid'),
  INVALID_PASSWORD: message('invalidPassword'),
  MISSING_PASSWORD_PARAMS: message('missingPasswordParams'),
  NEW_PASSWORDS_NO_MATCH: message('newPasswordsNoMatch'),
  INCORRECT_CURRENT_PASSWORD: message('incorrectCurrentPassword'),
  EMPTY_FIELDS: message('emptyFields'),
  ALREADY_PARTICIPATED: message('bountyAlreadyParticipated'),
  BOUNTY_NOT_PARTICIPATED: message('bountyNotParticipated'),
  CANNOT_REDEEM_INVITE_CODE: invitation('friendInviteCannotRedeem'),
  INVITE_CODE_INVALID: invitation('friendInviteCodeInvalid'),
  MISSING_INVITE_CODE_PARAM: invitation('friendInviteMissingCode'),
  COUPON_DOES_NOT_EXIST: message('couponDoesNotExist'),
  COUPON_THROTTLE_LIMIT_REACHED: message('couponThrottleLimitReached'),
  COUPON_ALREADY_REDEEMED: message('couponAlreadyRedeemed'),
  COUPON_NOT_ACTIVE: message('couponNotActive'),
  COUPON_NOT_GIVEN: message('couponNotGiven'),
  COUPON_NOT_VALID: message('couponNotValid'),
  COUPON_BACKEND_FAULTY_CREDENTIALS: message('couponBackendFaultyCredentilas'),
  COUPON_BACKEND_FAILED_REQUEST: message('couponBackendFailedRequest'),
  COUPON_BACKEND_FAULTY_CONFIG: message('couponBackendFaultyConfig'),
  COUPON_BACKEND_NO_MATCHING_BUNDLE: message('couponBackendNoMatchingBundle'),
  CHECKIN_BEACON_NOT_FOUND: message('checkinBeaconNotFound'),
  CHECKIN_NOT_ENABLED: message('checkinNotEnabled'),
  CHECKIN_THROTTLE_LIMIT_REACHED: message('checkinThrottleLimitReached'),
})

/**
 * Titles of alerts, by the server's error code or the HTTP status. Codes without an entry get the title for unexpected errors.
 */
export const errorTitles: Readonly<Record<string, string>> = Object.freeze({
  400: title('statusCode400'),
  UNEXPECTED_ERROR: title('unexpectedError'),
  THROTTLE_LIMIT_REACHED: title('throttleLimitReached'),
  CHECKIN_THROTTLE_LIMIT_REACHED: title('checkinThrottleLimitReached'),
  COUPON_NOT_VALID: title('couponNotValid'),
  ALREADY_REDEEMED: title('alreadyRedeemed'),
  EMPTY_FIELDS: title('emptyFields'),
  CANNOT_REDEEM_INVITE_CODE: title('cannotRedeemInviteCode'),
  INVITE_CODE_INVALID: title('inviteCodeInvalid'),
})

/** Shows an alert that explains a failed request. `error` can also be one of the codes above. */
export const alertFailure = (error: unknown, hint?: string | false, buttons?: AlertButton[]): void =>
  alertError(error, { errorTitles, errorMessages }, hint, buttons)
