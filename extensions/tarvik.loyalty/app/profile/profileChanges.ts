import type { AuthSettings } from '@app/shell/settings/server'
import { getCustomUserFieldByKey } from 'brivola.application/app/customer/customFields'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { sentDate } from 'tarvik.auth/app/fields/dates'
import { addressFields, type FieldName, profileFields, readField } from 'tarvik.auth/app/fields/profileFields'
import { choicesOf } from '../account/customFieldRows'

/** What the customer has entered so far; everything else is still as his profile has it. */
export interface Entered {
  /** A birthday is "YYYY-MM-DD", a country its record. */
  fields: Partial<Record<FieldName, any>>
  customFields: Record<string, any>
}

const isNothing = (value: unknown) => value === undefined || value === null || value === ''

/** A field of the profile as a form holds and sends it; a country as its code. */
export function savedField(user: Partial<UserProfile>, name: FieldName): any {
  const value = readField(user, name) ?? ''
  return name === 'birthday' ? sentDate(value) : value
}

export function currentField(user: Partial<UserProfile>, { fields }: Entered, name: FieldName): any {
  if (!Object.hasOwn(fields, name)) return savedField(user, name)
  return name === 'country' ? (fields.country?.cca2 ?? '') : fields[name]
}

const savedEntry = (user: Partial<UserProfile>, key: string) =>
  Array.isArray(user.custom_fields) ? getCustomUserFieldByKey(user.custom_fields.filter(Boolean), key) : undefined

/** What a form begins with: the saved answer, else the client's default. */
function savedCustomField(user: Partial<UserProfile>, field: CustomUserField): any {
  const value = savedEntry(user, field.key)?.value ?? field.metadata?.default ?? ''
  if (field.type === 'bool') return typeof value === 'boolean' ? value : undefined
  if (field.type !== 'select') return typeof value === 'number' && field.type !== 'location' ? String(value) : value
  const choices = choicesOf(field.metadata)
  return choices.find(choice => choice.value === value) ?? choices.find(choice => 'default' in choice)
}

export const currentCustomField = (user: Partial<UserProfile>, { customFields }: Entered, field: CustomUserField): any =>
  Object.hasOwn(customFields, field.key) ? customFields[field.key] : savedCustomField(user, field)

/** Of a choice its value, of a place its id. */
function sentCustomValue(value: any): unknown {
  const plain = value?.value ?? value
  return plain?.id ?? plain ?? ''
}

/** A default that the customer never touched is no answer of his, unless one is asked for. */
const isAnswered = (user: Partial<UserProfile>, { customFields }: Entered, { key, required }: CustomUserField) =>
  Object.hasOwn(customFields, key) || savedEntry(user, key) !== undefined || Boolean(required)

function customFieldsToSend(user: Partial<UserProfile>, entered: Entered, definitions: CustomUserField[]) {
  return definitions
    .filter(field => isAnswered(user, entered, field))
    .map(field => {
      const saved = savedEntry(user, field.key)?.value
      const isUntouched = !Object.hasOwn(entered.customFields, field.key) && !isNothing(saved)
      const value = sentCustomValue(isUntouched ? saved : currentCustomField(user, entered, field))
      return { key: field.key, value, isWorthSending: !isNothing(value) || !isNothing(saved) }
    })
    .filter(({ isWorthSending }) => isWorthSending)
    .map(({ key, value }) => ({ key, value }))
}

export function hasChanges(user: Partial<UserProfile>, entered: Entered, definitions: CustomUserField[]): boolean {
  const names = Object.keys(entered.fields) as FieldName[]
  return (
    names.some(name => currentField(user, entered, name) !== savedField(user, name)) ||
    definitions
      .filter(({ key }) => Object.hasOwn(entered.customFields, key))
      .some(field => sentCustomValue(entered.customFields[field.key]) !== sentCustomValue(savedEntry(user, field.key)?.value))
  )
}

interface Update {
  user: Partial<UserProfile>
  entered: Entered
  /** The fields that the form shows. */
  drawn: FieldName[]
  definitions: CustomUserField[]
  /** Base64 */
  image?: string
}

/**
 * What the server gets. It replaces the address as a whole, so parts that the form does not show come from the profile; and
 * nothing is sent for what is empty and always was.
 */
export function createUpdate({ user, entered, drawn, definitions, image }: Update): Record<string, unknown> {
  const fieldValue = (name: FieldName) => currentField(user, entered, name)
  const isWorthSending = (name: FieldName) =>
    !isNothing(fieldValue(name)) || (Object.hasOwn(entered.fields, name) && !isNothing(readField(user, name)))
  const pick = (names: FieldName[]) => Object.fromEntries(names.filter(isWorthSending).map(name => [name, fieldValue(name)]))

  // An empty e-mail field never takes the address away.
  const own = drawn.filter(name => !profileFields[name].isInAddress && (name !== 'email' || fieldValue('email')))
  const saved = Object.fromEntries(Object.entries(user.address ?? {}).filter(([, part]) => part !== null))
  const address = { ...saved, ...pick(addressFields) }
  const custom_fields = customFieldsToSend(user, entered, definitions)
  return {
    ...pick(own),
    ...(Object.keys(address).length > 0 && { address }),
    ...(custom_fields.length > 0 && { custom_fields }),
    ...(image && { image }),
  }
}

/** Who has none yet can tell it where the client asks for it. */
export const isEmailAddressChangeable = (user: Partial<UserProfile>, { attributes }: AuthSettings): boolean =>
  user.can_edit_email === true || (attributes?.email?.ask_after_login === true && !user.email?.trim())
