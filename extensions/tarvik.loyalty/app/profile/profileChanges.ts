import type { AuthSettings } from '@app/settings/server'
import { getCustomUserFieldByKey } from 'brivola.application/app/customer/customFields'
import type { CustomUserField, ProfileFields, UserProfile } from 'brivola.application/app/customer/types'
import { sentDate } from 'tarvik.auth/app/fields/dates'
import { choicesOf, findChoice } from 'tarvik.auth/app/fields/offeredChoices'
import { type FieldName, readField } from 'tarvik.auth/app/fields/profileFields'
import { changedAnswers, plainAnswer } from 'tarvik.auth/app/fields/sentAnswers'

/** The values that the customer has entered. Fields that they haven't changed are missing. */
export interface Entered {
  /** Values by field. A birthday is a string such as "1990-05-17", a country is a record. */
  fields: Partial<Record<FieldName, unknown>>
  customFields: Record<string, unknown>
}
export const nothingEntered: Entered = { fields: {}, customFields: {} }

/** Returns a field of the saved profile in the format that requests use, for example "1990-05-17" for a birthday. */
export function savedField(user: Partial<UserProfile>, name: FieldName): unknown {
  const value = readField(user, name) ?? ''
  return name === 'birthday' ? sentDate(value) : value
}

export function currentField(user: Partial<UserProfile>, { fields }: Entered, name: FieldName): unknown {
  if (!Object.hasOwn(fields, name)) return savedField(user, name)
  return name === 'country' ? plainAnswer(fields.country) : fields[name]
}

const savedEntry = (user: Partial<UserProfile>, key: string) =>
  Array.isArray(user.custom_fields) ? getCustomUserFieldByKey(user.custom_fields.filter(Boolean), key) : undefined

/** Returns the saved answer to one of the client's own fields. If there is none, returns the field's default. */
function savedCustomField(user: Partial<UserProfile>, field: CustomUserField): unknown {
  const saved = savedEntry(user, field.key)?.value ?? field.metadata?.default
  const choices = choicesOf(field.metadata)
  if (field.type === 'select') return findChoice(choices, saved) ?? choices.find(choice => choice.default) ?? ''
  if (field.type === 'bool') return typeof saved === 'boolean' ? saved : undefined
  return typeof saved === 'number' && field.type !== 'location' ? String(saved) : (saved ?? '')
}

export const currentCustomField = (user: Partial<UserProfile>, { customFields }: Entered, field: CustomUserField): unknown =>
  Object.hasOwn(customFields, field.key) ? customFields[field.key] : savedCustomField(user, field)

/** Returns the fields that the customer has changed, in the format that requests use. */
export function changesOf(user: Partial<UserProfile>, { fields, customFields }: Entered): ProfileFields {
  const names = Object.keys(fields) as FieldName[]
  const keys = Object.keys(customFields)
  const entered = { ...fields, ...Object.fromEntries(keys.map(key => [`custom_fields.${key}`, customFields[key]])) }
  const saved = [
    ...names.map(name => [name, savedField(user, name)]),
    ...keys.map(key => [`custom_fields.${key}`, savedEntry(user, key)?.value]),
  ]
  return changedAnswers(entered, Object.fromEntries(saved))
}

/**
 * Returns whether the customer can change their email address. Customers without an address can enter one if the client asks for
 * it after login.
 */
export const isEmailAddressChangeable = (user: Partial<UserProfile>, { attributes }: AuthSettings): boolean =>
  user.can_edit_email === true || (attributes?.email?.ask_after_login === true && !user.email?.trim())
