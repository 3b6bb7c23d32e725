import { alertError } from 'tarvik.vrelmont/app/errors/errorTexts'
import { ext } from './names'

const message = (name: string) => ext(`errorMessages.${name}`)
const title = (name: string) => ext(`errorTitles.${name}`)

export const errorMessages: Readonly<Record<string, string>> = Object.freeze({
  SIGNUP_INVALID: message('signupInvalid'),
  USER_ALREADY_EXISTS: message('userAlreadyExists'),
  PHONE_NUMBER_TAKEN: message('phoneNumberTaken'),
  HAS_FIRST_PASSWORD: message('hasFirstPassword'),
  EMPTY_FIELDS: message('emptyFields'),
  UNEXPECTED_ERROR: message('unexpectedError'),
  INVALID_EMAIL: message('invalidEmail'),
  EMAIL_REPEAT_NOT_EQUAL: message('emailRepeatNotEqual'),
  INVALID_PASSWORD: message('invalidPassword'),
  BIRTHDAY_IN_FUTURE: message('birthdayInFuture'),
  BIRTHDAY_MAX_AGE: message('birthdayMaxAge'),
  GENDER_REQUIRED: message('genderRequired'),
  BAD_PASSWORD: message('badPassword'),
  BAD_EMAIL_ADDRESS: message('badEmailAddress'),
  PASSWORD_REPEAT_NOT_EQUAL: message('passwordRepeatNotEqual'),
  BAD_PHONE_NUMBER: message('badPhoneNumber'),
  TOS_MISSING: message('tosMissing'),
  REQUEST_EMAIL_OTP: message('emailOtpRequired'),
  INVALID_IDENTIFIER: message('invalidIdentifier'),
  ACCOUNT_NOT_FOUND: message('accountNotFound'),
  USER_DOES_NOT_EXIST: message('accountNotFound'),
  UNVERIFIED_EMAIL: message('unverifiedEmail'),
  CUSTOMER_LOGIN_INVALID: message('customerLoginInvalid'),
  MAGENTO_REQUEST_ERROR: message('magentoRequestError'),
  MAGENTO_RESPONSE_PARSE_ERROR: message('magentoResponseParseError'),
  INVALID_CREDENTIALS: message('invalidCredentials'),
  MERGING_NOT_ENABLED: message('mergingNotEnabled'),
  NOT_MATCHING: message('notMatching'),
  PASSWORD_ALREADY_SET: message('passwordAlreadySet'),
})

/** Codes that are missing here get the title for unexpected errors. */
export const errorTitles: Readonly<Record<string, string>> = Object.freeze({
  SIGNUP_INVALID: title('signupInvalid'),
  USER_ALREADY_EXISTS: title('userAlreadyExists'),
  PHONE_NUMBER_TAKEN: title('phoneNumberTaken'),
  HAS_FIRST_PASSWORD: title('userAlreadyExists'),
  EMPTY_FIELDS: message('emptyFieldsTitle'),
  UNEXPECTED_ERROR: title('unexpectedError'),
  EMAIL_REPEAT_NOT_EQUAL: title('emailRepeatNotEqual'),
  BIRTHDAY_IN_FUTURE: title('birthdayInFuture'),
  BIRTHDAY_MAX_AGE: title('birthdayMaxAge'),
  BAD_PASSWORD: title('badPassword'),
  BAD_EMAIL_ADDRESS: title('badEmailAddress'),
  PASSWORD_REPEAT_NOT_EQUAL: title('passwordRepeatNotEqual'),
  BAD_PHONE_NUMBER: title('badPhoneNumber'),
  TOS_MISSING: title('tosMissing'),
  REQUEST_EMAIL_OTP: title('emailOtpRequired'),
  INVALID_IDENTIFIER: title('invalidIdentifier'),
  ACCOUNT_NOT_FOUND: title('accountNotFound'),
  USER_DOES_NOT_EXIST: title('accountNotFound'),
  UNVERIFIED_EMAIL: title('unverifiedEmail'),
  CUSTOMER_LOGIN_INVALID: title('customerLoginInvalid'),
  INVALID_CREDENTIALS: title('invalidCredentials'),
  MERGING_NOT_ENABLED: message('mergingNotEnabledTitle'),
  NOT_MATCHING: message('notMatchingTitle'),
  PASSWORD_ALREADY_SET: message('passwordAlreadySetTitle'),
  REGEX_VALIDATION_ERROR: title('regexValidationError'),
})

/** Shows the customer an alert about an error. Accepts any error, or one of the codes above. */
export const alertFailure = (error: unknown): void => alertError(error, { errorTitles, errorMessages })
