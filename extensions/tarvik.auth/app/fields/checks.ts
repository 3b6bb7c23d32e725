import { isEmailAddress, isPhoneNumber } from '@app/kit'
import type { AuthSettings } from '@app/settings/server'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import type { Validators } from 'brivola.application/app/customer/types'
import dayjs from 'dayjs'
import { getErrorMessage, getErrorTitle } from 'tarvik.vrelmont/app/errors/errorTexts'
import { compileExpression } from 'tarvik.vrelmont/app/texts/settingsTexts'
import { errorMessages, errorTitles } from '../errorTexts'
import { t } from '../texts'
import { getValidMomentDate, shownDate } from './dates'

// Fields can have three kinds of rules: the client's regular expression, the client's limits and the app's own rules. The classic
// registration checks all of them. The configured login checks only the first that exists.

export interface Fault {
  title: string
  message: string
}
/** The result of a check. Undefined if the answer is valid. A string is an error code, which `explain` turns into a message. */
export type Verdict = undefined | string | Fault
type Check<Result = Verdict> = (value: unknown) => Result

export const explain = (verdict: NonNullable<Verdict>): Fault =>
  typeof verdict === 'string'
    ? { title: getErrorTitle(verdict, errorTitles), message: getErrorMessage(verdict, errorMessages) }
    : verdict

/** Returns a function that checks a field by the client's regular expression. An invalid expression is ignored. */
export function expressionCheck(rules: Validators = {}): Check<Fault | undefined> | undefined {
  const { enabled, regex, error_message: message } = rules
  const expression = enabled && regex && message ? compileExpression(regex) : undefined
  if (!expression || !message) return undefined
  return value => {
    const text = String(value ?? '')
    // Expressions for a birthday may expect the server's format, or the one that customers see.
    const isValid = expression.test(text) || expression.test(shownDate(value) || text)
    return isValid ? undefined : { title: t('errorTitles.regexValidationError'), message }
  }
}

interface Limit {
  isMet: (value: unknown) => boolean
  /** Shown if this limit is broken, instead of the common message for all limits of the field. */
  message?: string
}

/** Returns the age in full years, or undefined if the value isn't a date. For days in the future, it is negative. */
export function ageIn(value: unknown): number | undefined {
  const birthday = getValidMomentDate(value)
  return birthday && Math.floor(dayjs().diff(birthday, 'year', true))
}

/** Limits of the classic forms. If there is a length limit, `minimum_age` is ignored. */
function classicLimits({ min_length: min, max_length: max, minimum_age: youngest, error_messages: texts }: Validators): Limit[] {
  const hasLength = (value: unknown) =>
    String(value).length >= (min ?? 0) && String(value).length <= (max ?? Number.POSITIVE_INFINITY)
  if (min || max) return [{ isMet: hasLength }]
  if (!youngest) return []
  if (Number.isInteger(youngest)) return [{ isMet: value => (ageIn(value) ?? youngest) >= youngest, message: texts?.minimum_age }]
  warnDevelopers(`auth.attributes: minimum_age must be a whole number, so ${JSON.stringify(youngest)} is ignored.`)
  return []
}

const isBetween = (age = -1, youngest: number, oldest: number) => age >= youngest && age <= oldest

/**
 * In the configured login, a `min_length` of 3 demands at least 4 characters. Existing clients rely on that. But if `max_length` is
 * also 3, it demands exactly 3: otherwise, no text would be valid.
 */
function configuredLimits(rules: Validators): Limit[] {
  const { min_length: min, max_length: max, minimum_age: youngest, maximum_age: oldest, error_messages: texts } = rules
  const lengthOf = (value: unknown) => (typeof value === 'string' || Array.isArray(value) ? value.length : undefined)
  const limits: [isSet: unknown, Limit][] = [
    [Number.isInteger(max), { isMet: value => (lengthOf(value) ?? 0) <= max! }],
    [Number.isInteger(min), { isMet: value => (lengthOf(value) ?? -1) >= (min === max ? min! : min! + 1) }],
    [Number.isInteger(youngest), { isMet: value => (ageIn(value) ?? -1) >= youngest!, message: texts?.minimum_age }],
    [Number.isInteger(oldest), { isMet: value => isBetween(ageIn(value), 0, oldest!), message: texts?.maximum_age }],
    [rules.email, { isMet: isEmailAddress }],
    [rules.phone_number, { isMet: isPhoneNumber }],
  ]
  return limits.filter(([isSet]) => isSet).map(([, limit]) => limit)
}

export function limitCheck(name: string, rules: Validators = {}, isConfigured = false): Check | undefined {
  const limits = isConfigured ? configuredLimits(rules) : classicLimits(rules)
  if (!limits.length) return undefined
  return value => {
    const missed = limits.find(({ isMet }) => !isMet(value))
    if (!missed) return undefined
    const fallback = t(name === 'birthday' ? 'errorMessages.birthdayInFuture' : 'errorMessages.emptyFields')
    return { title: rules.error_title || t('missingFieldTitle'), message: missed.message || rules.error_message || fallback }
  }
}

const PASSWORD_LENGTH = 8

/** The client's rule replaces the app's minimum length, unless the rule has no valid regular expression. */
export function checkPassword(password: string, { password_validator: rule }: AuthSettings): Verdict {
  const { title = '', message = '' } = rule?.alert ?? {}
  const expression = compileExpression(rule?.regex)
  const isGood = expression ? expression.test(password) : password.length >= PASSWORD_LENGTH
  if (isGood) return undefined
  if (!expression) return 'BAD_PASSWORD'
  // Without a message from the client, the app only says that the password is too simple.
  return message
    ? { title, message }
    : { title: title || t('errorTitles.badPassword'), message: t('errorMessages.simplePassword') }
}

function isBornBeforeToday(value: unknown): boolean {
  const birthday = getValidMomentDate(value)
  return birthday !== undefined && dayjs().diff(birthday, 'day') > 0
}

/** The app's own rules, by field. */
const appRules = new Map<string, (value: unknown, settings: AuthSettings) => Verdict>([
  ['email', email => (isEmailAddress(email) ? undefined : 'BAD_EMAIL_ADDRESS')],
  ['phone', phone => (isPhoneNumber(phone) ? undefined : 'BAD_PHONE_NUMBER')],
  ['identifier', value => (isPhoneNumber(value) || isEmailAddress(value) ? undefined : 'INVALID_IDENTIFIER')],
  ['birthday', birthday => (isBornBeforeToday(birthday) ? undefined : 'BIRTHDAY_IN_FUTURE')],
  [
    'password',
    (password, settings) => {
      const verdict = checkPassword(String(password ?? ''), settings)
      return typeof verdict === 'object' ? { ...verdict, title: verdict.title || t('errorTitles.badPassword') } : verdict
    },
  ],
])

export function appCheck(name: string, settings: AuthSettings): Check | undefined {
  const rule = appRules.get(name)
  return rule && (value => rule(value, settings))
}
