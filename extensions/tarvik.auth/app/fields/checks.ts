import { showAlert } from '@app/device/alert'
import { isEmailAddress, isPhoneNumber } from '@app/kit'
import { type AuthSettings, OLDEST } from '@app/settings/server'
import { tellDevelopers } from '@app/settings/tellDevelopers'
import type { Validators } from 'brivola.application/app/customer/types'
import dayjs from 'dayjs'
import { compileExpression } from 'tarvik.vrelmont/app/texts/settingsTexts'
import { isEmptyValue } from '../profile/conditions'
import { t } from '../texts'
import { getValidMomentDate } from './dates'
import { type FieldName, profileFields, settingNameOf } from './profileFields'

const PASSWORD_LENGTH = 8
const PHONE_NUMBER_LENGTH = 8

/** Nothing when the value may be sent, else what to tell the customer: a code of the error tables or texts. */
export type Verdict = undefined | string | { title: string; message: string }

/** The client's rule replaces the minimum length, unless it has no readable expression. */
export function checkPassword(password: string, { password_validator: rule }: AuthSettings): Verdict {
  const { title = '', message = '' } = rule?.alert ?? {}
  const expression = compileExpression(rule?.regex)
  const isGood = expression ? expression.test(password) : password.length >= PASSWORD_LENGTH
  if (isGood) return undefined
  if (!expression) return 'BAD_PASSWORD'
  // A rule without words: nobody but the client knows what it wants.
  return message ? { title, message } : { title: t('errorTitles.badPassword'), message: t('errorMessages.simplePassword') }
}

/** Below the age that is asked for it would leave nobody. */
function maximumAgeOf({ maximum_allowed_age: oldest = OLDEST, attributes }: AuthSettings): number {
  const youngest = attributes?.birthday?.validators?.minimum_age ?? 0
  if (oldest >= youngest) return oldest
  tellDevelopers(`auth.maximum_allowed_age: ${oldest} is less than the minimum_age of a birthday, and does not count.`)
  return OLDEST
}

function checkBirthday(birthday: string, settings: AuthSettings): Verdict {
  const date = birthday && getValidMomentDate(birthday)
  if (!date) return undefined
  if (dayjs().diff(date, 'day') <= 0) return 'BIRTHDAY_IN_FUTURE'
  const maximumAge = maximumAgeOf(settings)
  if (!Number.isInteger(maximumAge) || dayjs().diff(date, 'year') <= maximumAge) return undefined
  if (maximumAge === OLDEST) return 'BIRTHDAY_MAX_AGE'
  return { title: t('errorTitles.birthdayMaxAge'), message: t('errorMessages.tooOld', { age: maximumAge }) }
}

/** What the app itself asks of a value, whatever the client's settings say. */
const checks: Partial<Record<FieldName, (value: string, settings: AuthSettings) => Verdict>> = {
  email: email => (!email || isEmailAddress(email) ? undefined : 'BAD_EMAIL_ADDRESS'),
  password: checkPassword,
  birthday: checkBirthday,
  phone: phone => (!phone || (isPhoneNumber(phone) && phone.length >= PHONE_NUMBER_LENGTH) ? undefined : 'BAD_PHONE_NUMBER'),
}
const repeatCodes = { email: 'EMAIL_REPEAT_NOT_EQUAL', password: 'PASSWORD_REPEAT_NOT_EQUAL' }

/** The first field whose value can't be right, with what to tell the customer. */
export function findInvalidField(
  fields: Partial<Record<FieldName, unknown>>,
  settings: AuthSettings,
): { name: FieldName; verdict: NonNullable<Verdict> } | undefined {
  for (const name of Object.keys(profileFields) as FieldName[]) {
    if (!(name in fields)) continue
    const { repeats } = profileFields[name]
    const isDifferent = repeats && repeats in fields && fields[repeats] !== fields[name]
    const verdict = isDifferent ? repeatCodes[repeats] : checks[name]?.(String(fields[name] ?? ''), settings)
    if (verdict) return { name, verdict }
  }
  return undefined
}

interface Failure {
  errorTitle: string
  errorMessage: string
}
interface RegexValidators extends Failure {
  validators: ((value: unknown) => boolean)[]
}
type FieldSettings = Record<string, { required?: boolean; validators?: Validators } | undefined>

/** The client's own check of a field. A broken expression checks nothing. */
export function getRegexValidators(setting?: Validators): RegexValidators | undefined {
  if (!setting?.enabled || !setting.regex || !setting.error_message) return undefined
  const expression = compileExpression(setting.regex)
  if (!expression) return undefined
  return {
    validators: [value => expression.test(String(value ?? ''))],
    errorMessage: setting.error_message,
    errorTitle: t('errorTitles.regexValidationError'),
  }
}

const own = <Value>(record: Record<string, Value>, key: string): Value | undefined =>
  Object.hasOwn(record, key) ? record[key] : undefined

/** The first field that fails the client's expressions, with what to tell the customer; nothing when all pass. */
export function validateUserFieldsWithRegex(values: Record<string, unknown>, fieldSettings: FieldSettings): Failure | undefined {
  for (const [field, value] of Object.entries(values)) {
    const settings = own(fieldSettings, settingNameOf(field))
    if (!settings?.required && isEmptyValue(value)) continue
    const check = getRegexValidators(settings?.validators)
    if (check && !check.validators.every(isValid => isValid(value))) {
      return { errorTitle: check.errorTitle, errorMessage: check.errorMessage }
    }
  }
  return undefined
}

function readBirthday(value: unknown) {
  const date = getValidMomentDate(value)
  if (!date) console.warn('A birthday comes in a form of its own and is not checked.')
  return date
}

/** Nobody is born today or later. */
function isBornBeforeToday(value: unknown): boolean {
  const birthday = readBirthday(value)
  return !birthday || dayjs().diff(birthday, 'day') > 0
}

function isOldEnough(value: unknown, minimumAge: unknown): boolean {
  if (!Number.isInteger(minimumAge)) {
    console.warn('minAgeValidator: Expected Integer as minimum_age value, received: ', minimumAge)
    return true
  }
  const birthday = readBirthday(value)
  return !birthday || dayjs().diff(birthday, 'year') >= (minimumAge as number)
}

/** A length rule leaves no room for a rule about the age. */
function passesValidators(value: unknown, rules: Validators = {}): boolean {
  const { min_length: min, max_length: max, minimum_age: age } = rules
  const { length } = String(value)
  if (min || max) return length >= (min ?? 0) && length <= (max ?? Number.POSITIVE_INFINITY)
  return age ? isOldEnough(value, age) : true
}

/** What is wrong with a field of a profile form by the client's rules; nothing when it may be sent. */
export function findAttributeFault(
  name: string,
  value: unknown,
  authSettings?: AuthSettings,
): { title: string; message: string } | undefined {
  if (isEmptyValue(value)) return undefined
  if (name === 'birthday' && !isBornBeforeToday(value)) {
    return { title: t('errorTitles.birthdayInFuture'), message: t('errorMessages.birthdayInFuture') }
  }
  const rules = authSettings?.attributes?.[name]?.validators
  if (passesValidators(value, rules)) return undefined
  // Either design of the registration has a place of its own for the client's words.
  const words = (name === 'birthday' && rules?.error_messages?.minimum_age) || rules?.error_message
  const usual = t(name === 'birthday' ? 'errorMessages.birthdayInFuture' : 'errorMessages.emptyFields')
  return { title: t('missingFieldTitle'), message: words || usual }
}

/** Checks what a profile form is about to send against the client's rules. The first field that fails tells the customer why. */
export function validateAttributeFields(fields: Record<string, unknown>, authSettings?: AuthSettings): boolean {
  for (const [name, value] of Object.entries(fields)) {
    const fault = findAttributeFault(name, value, authSettings)
    if (fault) showAlert(fault.title, fault.message)
    if (fault) return false
  }
  return true
}
