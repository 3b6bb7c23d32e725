import { anyRecord, listOf } from '@app/client/settings/readers'
import type { Address, CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { getTranslatedCountryName, resolveCountryInfoSync } from '../../country/countryInfo'
import { shownDate } from '../../fields/dates'
import type { FormData } from '../../fields/formState'

function countryOf(code: string) {
  const known = resolveCountryInfoSync()
  return { cca2: code, name: getTranslatedCountryName(code, known.cca2 === code ? known.name : code) }
}

function addressForm({ country, ...address }: Address): FormData {
  const filled = Object.fromEntries(Object.entries(address).filter(([, value]) => value))
  return { ...filled, ...(country && { country: countryOf(country) }) }
}

/** Fields take texts: the number 0 would count as empty. */
function customValue(value: unknown, definition?: CustomUserField): unknown {
  if (typeof value === 'number' && definition?.type !== 'location') return String(value)
  return definition?.type === 'date' ? shownDate(value) || value : value
}

const sameNames = ['email', 'first_name', 'last_name', 'customer_id', 'gender'] as const

/** A profile as the form to change it begins with. An answer such as "no" or 0 is one, too. */
export function normalizeUserProfileData(user: Partial<UserProfile>, definitions: CustomUserField[] = []): FormData {
  const form: FormData = user.address ? addressForm(user.address) : {}
  for (const { key, value } of listOf(anyRecord)(user.custom_fields) ?? []) {
    if (value === undefined) continue
    const definition = definitions.find(field => field.key === key)
    form[`custom_fields.${key}`] = customValue(value, definition)
  }
  for (const name of sameNames) if (user[name]) form[name] = user[name]
  if (user.birthday) form.birthday = shownDate(user.birthday) || user.birthday
  if (user.phone_number) form.phone = user.phone_number
  return form
}
