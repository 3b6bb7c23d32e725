import type { AuthSettings } from '@app/settings/server'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { explain } from 'tarvik.auth/app/fields/checks'
import { findAttributeFault, findExpressionFault } from 'tarvik.auth/app/fields/classicChecks'
import { type FieldName, settingNameOf } from 'tarvik.auth/app/fields/profileFields'
import { plainAnswer } from 'tarvik.auth/app/fields/sentAnswers'
import { isAnyConditionMet, isCustomFieldRequired } from 'tarvik.auth/app/profile/conditions'
import { t } from '../texts'
import { currentCustomField, currentField, type Entered, nothingEntered, savedField } from './profileChanges'

/** A reason why the form can't be saved, and the field that causes it. */
export interface Fault {
  /** Name of a standard field, or the key of one of the client's own fields. */
  name: string
  title: string
  message: string
}

interface Form {
  user: UserProfile
  entered: Entered
  /** The fields that the form shows. Required fields that it doesn't show aren't checked. */
  drawn: FieldName[]
  definitions: CustomUserField[]
  settings: AuthSettings
}

const missingTexts = {
  first_name: 'nameMissingText',
  last_name: 'nameMissingText',
  customer_id: 'customerIdMissingText',
  city: 'cityMissingText',
  city_code: 'cityCodeMissingText',
  country: 'countryMissingText',
  street: 'streetMissingText',
  street_number: 'streetNumberMissingText',
  state: 'stateMissingText',
  birthday: 'birthdayMissingText',
  gender: 'genderMissingText',
} as const
type Checked = keyof typeof missingTexts

const asked = Object.keys(missingTexts) as Checked[]
const [identity, rest] = [asked.slice(0, 3), asked.slice(3)]

/**
 * Returns whether the client requires a field. If the client's settings contain conditions for the field, `required` is ignored. The
 * conditions are checked against the saved profile.
 */
export function isUserFieldRequired(name: FieldName, { user, settings }: Pick<Form, 'user' | 'settings'>): boolean {
  const { required, required_conditions: conditions } = settings.attributes?.[settingNameOf(name)] ?? {}
  if (!Array.isArray(conditions)) return Boolean(required)
  const read = (source: string, key: string) => (source === 'user' ? (user[key] ?? '') : readCustomField(user, key) || '')
  return isAnyConditionMet(conditions, read)
}

function isUserFieldMissing(value: unknown, name: FieldName, form: Form): boolean {
  // Some servers send numbers, for example for the postcode or the gender.
  const isFilled = typeof value === 'string' ? value.trim() !== '' : typeof value === 'number'
  return !isFilled && isUserFieldRequired(name, form)
}

function findMissing(form: Form, names: Checked[]): Fault | undefined {
  const name = names.find(
    one => form.drawn.includes(one) && isUserFieldMissing(currentField(form.user, form.entered, one), one, form),
  )
  return name && { name, title: t('missingFieldTitle'), message: t(missingTexts[name]) }
}

/** Only changed answers are sent, so saved ones may break the client's current rules. */
function findInvalid({ user, entered, drawn, settings }: Form): Fault | undefined {
  const values = asked
    .filter(name => drawn.includes(name))
    .map(name => [name, currentField(user, entered, name)] as const)
    .filter(([name, value]) => value !== savedField(user, name))
  for (const [name, value] of values) {
    const failure = findExpressionFault(value, settings.attributes?.[settingNameOf(name)])
    if (failure) return { name, ...failure }
  }
  for (const [name, value] of values) {
    const fault = findAttributeFault(name, value, settings)
    if (fault) return { name, ...fault }
  }
  return undefined
}

const isAnswerMissing = (value: unknown, type: CustomUserField['type']) => type !== 'bool' && (plainAnswer(value) ?? '') === ''

function findCustomFault({ user, entered, definitions }: Form): Fault | undefined {
  const values = definitions.map(field => ({ field, value: currentCustomField(user, entered, field) }))
  const missing = values.find(
    ({ field, value }) => isCustomFieldRequired(field, user) && isAnswerMissing(value, field.type),
  )?.field
  if (missing) {
    const message = t('customUserFieldMissingText', { fieldName: missing.name })
    return { name: missing.key, title: t('missingFieldTitle'), message }
  }
  for (const { field, value } of values) {
    const answer = plainAnswer(value)
    if (answer === plainAnswer(currentCustomField(user, nothingEntered, field))) continue
    const failure = findExpressionFault(answer, field)
    if (failure) return { name: field.key, ...failure }
  }
  return undefined
}

/** Customers can't remove their email address. Without this message, the form would close as if they had. */
const findEmptyEmail = ({ user, entered }: Form): Fault | undefined =>
  user.email && entered.fields.email === '' ? { name: 'email', ...explain('BAD_EMAIL_ADDRESS') } : undefined

/** Returns the first reason why the form can't be saved. */
export const findFault = (form: Form): Fault | undefined =>
  findEmptyEmail(form) ?? findMissing(form, identity) ?? findInvalid(form) ?? findMissing(form, rest) ?? findCustomFault(form)
