import { anyRecord, listOf } from '@app/settings/readers'
import { getCustomUserFieldByKey } from 'brivola.application/app/customer/customFields'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { getTranslatedCountryName, resolveCountryInfoSync } from '../../country/countryInfo'
import { sentDate } from '../../fields/dates'
import { type FieldName, profileFields, readField } from '../../fields/profileFields'
import type { FormValues } from './flowForm'

function countryOf(code: string) {
  const known = resolveCountryInfoSync()
  return { cca2: code, name: getTranslatedCountryName(code, known.cca2 === code ? known.name : code) }
}

/** Converts numbers to strings, because text inputs need them. The value of a choice stays a number. */
function customFieldValue(value: unknown, type?: CustomUserField['type']): unknown {
  if (type === 'date') return sentDate(value) || value
  return typeof value === 'number' && type !== 'location' && type !== 'select' ? String(value) : value
}

/** Returns the customer's saved answers, with which the profile form starts. */
export function profileValues(user: Partial<UserProfile>, definitions: CustomUserField[] = []): FormValues {
  const names = (Object.keys(profileFields) as FieldName[]).filter(name => readField(user, name))
  const customFields = (listOf(anyRecord)(user.custom_fields) ?? []).filter(({ value }) => value !== undefined)
  return {
    ...Object.fromEntries(names.map(name => [name, readField(user, name)])),
    // An empty string can be one of the client's choices, such as "Prefer not to say".
    gender: (user.gender as string | number | null) ?? '',
    ...(user.address?.country && { country: countryOf(user.address.country) }),
    ...(user.birthday && { birthday: sentDate(user.birthday) || user.birthday }),
    ...Object.fromEntries(
      customFields.map(({ key, value }) => [
        `custom_fields.${key}`,
        customFieldValue(value, getCustomUserFieldByKey(definitions, key)?.type),
      ]),
    ),
  }
}
