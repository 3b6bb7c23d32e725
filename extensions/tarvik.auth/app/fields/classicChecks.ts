import { showAlert } from '@app/device/alert'
import { entry } from '@app/resources'
import { type AuthSettings, MAX_AGE } from '@app/settings/server'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import type { Validators } from 'brivola.application/app/customer/types'
import { isEmptyValue } from '../profile/conditions'
import { t } from '../texts'
import { ageIn, appCheck, explain, expressionCheck, type Fault, limitCheck, type Verdict } from './checks'
import { getValidMomentDate } from './dates'
import { type FieldName, profileFields, settingNameOf } from './profileFields'

const PHONE_NUMBER_LENGTH = 8

/** Ignores a maximum age below the minimum age: otherwise, nobody could register. */
function maximumAgeOf({ maximum_allowed_age: oldest = MAX_AGE, attributes }: AuthSettings): number {
  const youngest = attributes?.birthday?.validators?.minimum_age ?? 0
  if (oldest >= youngest) return oldest
  warnDevelopers(`auth.maximum_allowed_age: ${oldest} is less than the minimum_age of a birthday, so it is ignored.`)
  return MAX_AGE
}

function checkMaximumAge(birthday: string, settings: AuthSettings): Verdict {
  const maximumAge = maximumAgeOf(settings)
  if (!Number.isInteger(maximumAge) || (ageIn(birthday) ?? 0) <= maximumAge) return undefined
  if (maximumAge === MAX_AGE) return 'BIRTHDAY_MAX_AGE'
  return { title: t('errorTitles.birthdayMaxAge'), message: t('errorMessages.tooOld', { age: maximumAge }) }
}

/** Rules that only the classic registration has. */
const registrationRules: Partial<Record<FieldName, (value: string, settings: AuthSettings) => Verdict>> = {
  phone: phone => (phone.length >= PHONE_NUMBER_LENGTH ? undefined : 'BAD_PHONE_NUMBER'),
  birthday: checkMaximumAge,
}
const repeatCodes = { email: 'EMAIL_REPEAT_NOT_EQUAL', password: 'PASSWORD_REPEAT_NOT_EQUAL' }

/** Birthdays in an unknown format, as in some older profiles, aren't checked. */
const isUnreadableDate = (name: string, value: unknown) => name === 'birthday' && !getValidMomentDate(value)

/** Returns the first field of a registration that breaks one of the app's rules. */
export function findInvalidField(
  fields: Partial<Record<FieldName, unknown>>,
  settings: AuthSettings,
): { name: FieldName; verdict: NonNullable<Verdict> } | undefined {
  for (const name of Object.keys(profileFields) as FieldName[]) {
    if (!(name in fields)) continue
    const { repeats } = profileFields[name]
    const value = String(fields[name] ?? '')
    const isDifferent = repeats && repeats in fields && fields[repeats] !== fields[name]
    if (isDifferent) return { name, verdict: repeatCodes[repeats] }
    if (!value || isUnreadableDate(name, value)) continue
    const verdict = appCheck(name, settings)?.(value) ?? registrationRules[name]?.(value, settings)
    if (verdict) return { name, verdict }
  }
  return undefined
}

interface Rules {
  required?: boolean
  required_conditions?: unknown
  validators?: Validators
}

/**
 * Returns the error if an answer doesn't match the client's regular expression. Accepts an empty answer that is optional, or only
 * required under conditions: the caller checks these.
 */
export function findExpressionFault(answer: unknown, rules?: Rules): Fault | undefined {
  if (isEmptyValue(answer) && (!rules?.required || rules.required_conditions)) return undefined
  return expressionCheck(rules?.validators)?.(answer)
}

/** Returns the first error of several profile fields. */
export const validateUserFieldsWithRegex = (
  values: Record<string, unknown>,
  attributes: Record<string, Rules | undefined>,
): Fault | undefined =>
  Object.entries(values)
    .map(([name, value]) => findExpressionFault(value, entry(attributes, settingNameOf(name))))
    .find(Boolean)

/** Checks a field against the client's limits. Birthdays also have to be in the past. */
export function findAttributeFault(name: string, value: unknown, authSettings: AuthSettings = {}): Fault | undefined {
  if (isEmptyValue(value)) return undefined
  const isBirthday = name === 'birthday' && !isUnreadableDate(name, value)
  const verdict =
    (isBirthday && appCheck(name, authSettings)?.(value)) ||
    limitCheck(name, authSettings.attributes?.[name]?.validators)?.(value)
  return verdict ? explain(verdict) : undefined
}

/** Checks the fields that a profile form is about to send. An alert explains the first invalid one. */
export function validateAttributeFields(fields: Record<string, unknown>, authSettings?: AuthSettings): boolean {
  for (const [name, value] of Object.entries(fields)) {
    const fault = findAttributeFault(name, value, authSettings)
    if (fault) showAlert(fault.title, fault.message)
    if (fault) return false
  }
  return true
}
