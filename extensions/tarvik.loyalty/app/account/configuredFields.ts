import { readPath } from '@app/resources'
import type { Country } from 'brivola.application/app/customer/currentCountry'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { shownDate } from 'tarvik.auth/app/fields/dates'
import { t } from '../texts'
import type { CustomFieldRow } from './customFieldRows'
import { isSatisfyingRequirements } from './isSatisfyingRequirements'

const labels = {
  first_name: 'firstNameLabel',
  last_name: 'lastNameLabel',
  email: 'emailLabel',
  phone_number: 'phoneNumberLabel',
  birthday: 'birthdayLabel',
  gender: 'genderLabel',
  customer_id: 'customerIdLabel',
  address: 'addressLabel',
  country: 'countryLabel',
  street: 'streetLabel',
  city_code: 'cityCodeLabel',
  city: 'cityLabel',
  state: 'stateLabel',
  street_number: 'streetNumberLabel',
} as const

export const getTranslatedLabelForField = (name: string): string =>
  Object.hasOwn(labels, name) ? t(`materialAccountScreen.${labels[name as keyof typeof labels]}`) : ''

/** A row of the account screen, as the client has configured it. */
interface ConfiguredField {
  label?: string
  /** A text with placeholders, such as "{user.first_name} {user.last_name}". */
  format?: string
  requirements?: unknown
}

export interface AccountData {
  user: UserProfile
  customFields: CustomFieldRow[]
  country?: Country
}

/** Returns the value for a placeholder: from the profile, the client's own fields, or the customer's country. */
function resolvePayloadValue(path: string, kind: 'value' | 'identifier', { user, customFields, country }: AccountData): unknown {
  const [source, ...rest] = path.split('.')
  if (source === 'custom_user_field') return customFields.find(({ key }) => key === rest.at(-1))?.[kind] ?? ''
  if (source !== 'user') return readPath({ country }, path) ?? ''
  const value = readPath(user, rest.join('.')) ?? ''
  return rest.join('.') === 'birthday' ? shownDate(value) || value : value
}

function resolveFieldLabel(path: string, { customFields }: AccountData): string {
  const parts = path.split('.')
  if (parts[0] === 'custom_user_field') return customFields.find(({ key }) => key === parts.at(-1))?.name ?? ''
  return getTranslatedLabelForField(parts[0] === 'user' ? parts.at(-1)! : parts[0]!)
}

/**
 * Returns the rows that the client has configured. Leaves out rows with a missing value, and those whose requirements the
 * customer doesn't meet.
 */
export function getConfiguredRows(fields: unknown, data: AccountData): { label: string; value: string }[] {
  const listed: ConfiguredField[] = Array.isArray(fields) ? fields.filter(Boolean) : []
  return listed.flatMap(({ label, format, requirements }) => {
    const places = typeof format === 'string' ? (format.match(/\{.+?\}/g) ?? []) : []
    if (!places.length) return []
    if (!isSatisfyingRequirements(requirements, key => resolvePayloadValue(key, 'identifier', data))) return []
    const paths = places.map(place => place.replace(/[{}]/g, ''))
    const values = paths.map(path => resolvePayloadValue(path, 'value', data))
    if (!values.every(Boolean)) return []
    const value = places.reduce((text, place, index) => text.replace(place, () => String(values[index])), format!)
    return [
      { label: (typeof label === 'string' && label) || (paths.length === 1 ? resolveFieldLabel(paths[0]!, data) : ''), value },
    ]
  })
}
