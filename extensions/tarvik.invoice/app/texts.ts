import { createTexts } from 'brivola.i18n/app/texts'
import { outageMessages } from 'tarvik.loyalty/app/errorTexts'
import { ext } from './names'
import { de } from './translations/de'
import { en } from './translations/en'

export const { t, brivola } = createTexts(ext(), {
  de: () => de,
  en: () => en,
  formal: () => import('./translations/formal'),
  further: () => import('./translations/further'),
})

const text = (name: keyof (typeof en)['errorMessages']) => ext(`errorMessages.${name}`)

/** Titles of error messages, by the server's error code. */
export const errorTitles: Readonly<Record<string, string>> = Object.freeze({
  ALREADY_REDEEMED: text('alreadyRedeemedTitle'),
  CASHBOX_NOT_FOUND: text('cashboxNotFoundTitle'),
  INVALID_SIGNATURE: text('invalidSignatureTitle'),
  RKSV_ADDED_TO_QUEUE: text('rksvAddedToQueueTitle'),
  RKSV_ALREADY_IN_QUEUE: text('rksvAlreadyInQueueTitle'),
  RKSV_CANNOT_REDEEM: text('rksvCannotRedeemTitle'),
  RKSV_EXPIRED: text('rksvExpiredTitle'),
  RKSV_REQUIRE_IMAGE_VALIDATION: text('rksvRequireImageValidationTitle'),
  RKSV_SECURITY_CHECK_FAILED: text('rksvSecurityCheckFailedTitle'),
  UNEXPECTED_ERROR: text('unexpectedErrorTitle'),
})

export const errorMessages: Readonly<Record<string, string>> = Object.freeze({
  ...outageMessages,
  ALREADY_REDEEMED: text('alreadyRedeemedText'),
  CASHBOX_NOT_FOUND: ext('rksvScanCashboxNotFoundErrorText'),
  INVALID_SIGNATURE: text('invalidSignatureText'),
  RKSV_ADDED_TO_QUEUE: text('rksvAddedToQueueText'),
  RKSV_ALREADY_IN_QUEUE: text('rksvAlreadyInQueueText'),
  RKSV_EXPIRED: text('rksvExpiredText'),
  RKSV_VERIFY_EXCEPTION: text('rksvVerifyExceptionText'),
  RKSV_REQUIRE_IMAGE_VALIDATION: text('rksvRequireImageValidationText'),
  RKSV_SECURITY_CHECK_FAILED: text('rksvSecurityCheckFailedText'),
  UNEXPECTED_ERROR: text('unexpectedErrorText'),
  USER_BLOCKED: 'tarvik.loyalty.errorMessages.userBlocked',
})
