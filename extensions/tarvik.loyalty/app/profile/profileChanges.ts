import type { AuthSettings } from '@app/settings/server'
import { getCustomUserFieldByKey } from 'brivola.application/app/customer/customFields'
import type { CustomUserField, ProfileFields, UserProfile } from 'brivola.application/app/customer/types'
import { sentDate } from 'tarvik.auth/app/fields/dates'
import { type FieldName, readField } from 'tarvik.auth/app/fields/profileFields'
import { changedAnswers, plainAnswer } from 'tarvik.auth/app/fields/sentAnswers'
import { choicesOf } from '../account/customFieldRows'

/** What the customer has entered so far; everything else is still as his profile has it. */
export interface Entered {
  /** A birthday is "YYYY-MM-DD", a country its record. */
  fields: Partial<Record<FieldName, unknown>>
  customFields: Record<string, unknown>
}

/** A field of the profile as a form holds and sends it; a country as its code. */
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

/** What a form begins with: the saved answer, else the client's default. */
function savedCustomField(user: Partial<UserProfile>, field: CustomUserField): unknown {
  const value = savedEntry(user, field.key)?.value ?? field.metadata?.default ?? ''
  if (field.type === 'bool') return typeof value === 'boolean' ? value : undefined
  if (field.type !== 'select') return typeof value === 'number' && field.type !== 'location' ? String(value) : value
  const choices = choicesOf(field.metadata)
  return choices.find(choice => choice.value === value) ?? choices.find(choice => 'default' in choice)
}

export const currentCustomField = (user: Partial<UserProfile>, { customFields }: Entered, field: CustomUserField): unknown =>
  Object.hasOwn(customFields, field.key) ? customFields[field.key] : savedCustomField(user, field)

/** What the server gets: only what was changed. */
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

/** Who has none yet can tell it where the client asks for it. */
export const isEmailAddressChangeable = (user: Partial<UserProfile>, { attributes }: AuthSettings): boolean =>
  user.can_edit_email === true || (attributes?.email?.ask_after_login === true && !user.email?.trim())
