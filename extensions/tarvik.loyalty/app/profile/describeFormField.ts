import type { AuthSettings } from '@app/settings/server'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { describeCustomUserField } from 'tarvik.auth/app/fields/customUserFields'
import type { Choice, Field } from 'tarvik.auth/app/fields/Field'
import { findChoice, offeredChoices } from 'tarvik.auth/app/fields/offeredChoices'
import { describeField, type FieldName } from 'tarvik.auth/app/fields/profileFields'
import { isPlaceholder } from 'tarvik.auth/app/state/readUserFields'
import { t } from '../texts'

const labels = {
  email: 'editProfileScreen.emailLabel',
  first_name: 'editProfileScreen.firstNameLabel',
  last_name: 'editProfileScreen.lastNameLabel',
  customer_id: 'editProfileScreen.customerIdLabel',
  birthday: 'editProfileScreen.birthdayLabel',
  gender: 'editProfileScreen.genderLabel',
  street: 'editProfileScreen.streetLabel',
  street_number: 'editProfileScreen.streetNumber',
  city_code: 'editProfileScreen.cityCodeLabel',
  city: 'editProfileScreen.cityLabel',
  state: 'editProfileScreen.state',
  country: 'editProfileScreen.country',
} as const

export const labelOf = (name: FieldName): string => (name in labels ? t(labels[name as keyof typeof labels]) : '')

const typing: Field['inputProps'] = { keyboardAppearance: 'dark', maxFontSizeMultiplier: 2 }

/**
 * Adds a placeholder as the first choice until the customer has chosen one of the options. Otherwise, the form would show the first
 * option if the client no longer offers the saved one. The placeholder doesn't count as an answer.
 */
const withPlaceholder = (title: string, options: Choice[], value: unknown): Choice[] =>
  findChoice(options, value) ? options : [{ title, value: '' }, ...options]

interface Form {
  settings: AuthSettings
  /** The choices for the gender. */
  genders: Choice[]
}

/** Returns what the form's input needs to know about a standard field of the profile. */
export function describeFormField(name: FieldName, { settings, genders }: Form, value: unknown, label = labelOf(name)): Field {
  const field = describeField(name, settings)
  return {
    ...field,
    label,
    testID: `input.${name}`,
    divider: 'line',
    inputProps: { maxLength: 160, ...field.inputProps, ...typing },
    ...(name === 'gender' && {
      options: withPlaceholder(t('editProfileScreen.genderSelection.placeholder'), genders, value),
    }),
  }
}

/** Returns what the form's input needs to know about one of the client's own fields. */
export function describeCustomFormField(definition: CustomUserField, value: unknown, placeholder: string): Field {
  const { key, type, metadata } = definition
  const field = describeCustomUserField(definition)
  const choices = offeredChoices(definition)
  // Some clients have a choice with the value "placeholder". The app then doesn't add its own placeholder.
  const isOffered = isPlaceholder(choices[0]?.value)
  return {
    ...field,
    placeholder,
    description: undefined,
    testID: `${type === 'bool' ? 'switch' : 'input'}.${key}`,
    divider: 'line',
    inputProps: { ...typing, maxLength: metadata?.max_length },
    ...(type === 'select' && { options: isOffered ? choices : withPlaceholder(placeholder, choices, value) }),
  }
}
