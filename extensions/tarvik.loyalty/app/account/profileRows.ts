import { type AnyValue, entry } from '@app/resources'
import type { AuthSettings } from '@app/settings/server'
import { getCustomUserFieldByKey } from 'brivola.application/app/customer/customFields'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { shownDate } from 'tarvik.auth/app/fields/dates'
import { choicesOf, findChoice } from 'tarvik.auth/app/fields/offeredChoices'
import { readField } from 'tarvik.auth/app/fields/profileFields'
import { t as authText } from 'tarvik.auth/app/texts'
import { genderText } from './accountRules'
import { agreementText } from './customFieldRows'

const labels = {
  email: 'email',
  first_name: 'firstName',
  last_name: 'lastName',
  gender: 'gender',
  phone: 'phone',
  birthday: 'birthday',
  customer_id: 'customerId',
  street: 'street',
  street_number: 'streetNumber',
  city_code: 'cityCode',
  city: 'city',
  country: 'country',
  state: 'state',
} as const
type ShownField = keyof typeof labels

const usualOrder = Object.keys(labels).filter(name => !name.endsWith('_name'))

export interface ProfileRow {
  key: string
  label: string
  value: string
}

function valueOfField(user: UserProfile, name: ShownField, { auth, countryName }: ProfileFields): string {
  const value = readField(user, name)
  if (name === 'country') return countryName
  if (name === 'birthday') return shownDate(value) || String(value ?? '')
  return name === 'gender' ? genderText(value, 'materialAccountScreen', auth) : String(value ?? '')
}

/** Returns the text to show for a value, or undefined if there is no value. An empty string counts as a value. */
function valueOfCustomField({ type, metadata }: CustomUserField, value: AnyValue): string | undefined {
  if (type === 'bool') return agreementText(value === true)
  if (type === 'select') return findChoice(choicesOf(metadata), value)?.title
  const shown = type === 'location' ? value?.name : type === 'date' ? shownDate(value) || value : value
  return shown === null || shown === undefined || typeof shown === 'object' ? undefined : String(shown)
}

interface ProfileFields {
  /** The profile's standard fields to show, in this order. The client's own fields follow them. */
  order?: string[]
  auth: AuthSettings
  definitions: CustomUserField[]
  countryName: string
}

/** Returns the profile fields that the client wants to show. Leaves out standard fields without a value. */
export function getProfileRows(user: UserProfile, fields: ProfileFields): ProfileRow[] {
  const { order, auth, definitions } = fields
  const standard = (Array.isArray(order) ? order : usualOrder)
    .filter((name): name is ShownField => Object.hasOwn(labels, name) && entry(auth.attributes, name)?.show_in_app === true)
    .map(name => ({
      key: name,
      label: authText(`loginFlow.labels.${labels[name]}`),
      value: valueOfField(user, name, fields),
    }))
    .filter(({ value }) => value !== '')
  const entries = Array.isArray(user.custom_fields) ? user.custom_fields.filter(Boolean) : []
  const customRows = entries.flatMap(({ key, value }) => {
    const definition = getCustomUserFieldByKey(definitions, key)
    const text = definition?.show_in_app === true ? valueOfCustomField(definition, value) : undefined
    return text === undefined ? [] : [{ key: `custom.${key}`, label: definition!.name, value: text }]
  })
  return [...standard, ...customRows]
}
