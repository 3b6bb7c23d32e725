import type { CustomUserField } from '../state/types'
import { t } from '../texts'
import { isUserFieldRequired } from './fieldRules'
import type { Registration } from './useRegistration'

const texts = {
  email: 'registerScreen.placeholderEmail',
  email_repeat: 'registerScreen.placeholderEmailRepeat',
  first_name: 'registerScreen.placeholderFirstName',
  last_name: 'registerScreen.placeholderLastName',
  password: 'registerScreen.placeholderPassword',
  password_repeat: 'registerScreen.placeholderPasswordRepeat',
  customer_id: 'customerIdPlaceholder',
  city: 'cityPlaceholder',
  country: 'countryPicker.buttonText',
  city_code: 'cityCodePlaceholder',
  street_number: 'streetNumberPlaceholder',
  state: 'statePlaceholder',
  street: 'streetPlaceholder',
  gender: 'registerScreen.placeholderGender',
  birthday: 'registerScreen.placeholderBirthday',
  phone: 'registerScreen.placeholderPhoneNumber',
} as const

export type PlaceholderKey = keyof typeof texts

/** These follow the rule of the field they belong to. */
const ruledBy = new Map<PlaceholderKey, string>([
  ['first_name', 'name'],
  ['last_name', 'name'],
  ['password_repeat', 'password'],
])

/** A field's name, marked with an asterisk when it must be filled. */
export function getPlaceholder(key: PlaceholderKey, { markRequiredFields, task, values }: Registration): string {
  const isMarked = markRequiredFields && isUserFieldRequired(ruledBy.get(key) ?? key, task, values)
  return t(texts[key]) + (isMarked ? ' *' : '')
}

export function customFieldPlaceholder({ metadata, name, required }: CustomUserField, markRequiredFields: boolean): string {
  const text = metadata?.placeholder ?? name ?? ''
  return text && required && markRequiredFields ? `${text} *` : text
}
