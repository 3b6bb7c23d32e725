import type { AuthSettings } from '@app/settings/server'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { t } from '../texts'
import type { Choice, Field, FieldType } from './Field'

interface ProfileField {
  type: FieldType
  text: Parameters<typeof t>[0]
  testID: string
  divider?: string
  /** The field's name in the profile and in requests, if it differs. */
  sentAs?: 'phone_number'
  isInAddress?: true
  /** The key of the field's settings, if it differs from the field's name. */
  ruledBy?: 'name' | 'password'
  /** The field that this one repeats, as in "repeat your password". Repetitions are never sent. */
  repeats?: 'email' | 'password'
}

const VISIBLE = 'line visibility-fix'
const address = { isInAddress: true } as const

/** All fields of a profile, except the client's own. */
const table = {
  email: { type: 'email', text: 'registerScreen.placeholderEmail', testID: 'email', divider: VISIBLE },
  email_repeat: {
    type: 'email',
    text: 'registerScreen.placeholderEmailRepeat',
    testID: 'emailRepeat',
    divider: VISIBLE,
    repeats: 'email',
  },
  password: { type: 'newPassword', text: 'registerScreen.placeholderPassword', testID: 'password', divider: VISIBLE },
  password_repeat: {
    type: 'newPassword',
    text: 'registerScreen.placeholderPasswordRepeat',
    testID: 'passwordRepeat',
    divider: VISIBLE,
    ruledBy: 'password',
    repeats: 'password',
  },
  first_name: {
    type: 'firstName',
    text: 'registerScreen.placeholderFirstName',
    testID: 'firstName',
    divider: VISIBLE,
    ruledBy: 'name',
  },
  last_name: {
    type: 'lastName',
    text: 'registerScreen.placeholderLastName',
    testID: 'lastName',
    divider: VISIBLE,
    ruledBy: 'name',
  },
  gender: { type: 'select', text: 'registerScreen.placeholderGender', testID: 'gender' },
  birthday: { type: 'date', text: 'registerScreen.placeholderBirthday', testID: 'birthday', divider: VISIBLE },
  customer_id: { type: 'cardNumber', text: 'customerIdPlaceholder', testID: 'customerId' },
  city: { type: 'city', text: 'cityPlaceholder', testID: 'city', ...address },
  city_code: { type: 'postcode', text: 'cityCodePlaceholder', testID: 'cityCode', ...address },
  street: { type: 'street', text: 'streetPlaceholder', testID: 'street', ...address },
  street_number: { type: 'text', text: 'streetNumberPlaceholder', testID: 'streetNumber', ...address },
  state: { type: 'state', text: 'statePlaceholder', testID: 'state', ...address },
  phone: { type: 'phone', text: 'registerScreen.placeholderPhoneNumber', testID: 'phone', sentAs: 'phone_number' },
  country: { type: 'country', text: 'countryPicker.buttonText', testID: 'countryPicker', ...address },
} satisfies Record<string, ProfileField>

export type FieldName = keyof typeof table
export const profileFields: Readonly<Record<FieldName, ProfileField>> = table
export const isProfileField = (name: string): name is FieldName => Object.hasOwn(table, name)
/** The fields that are stored in the profile's `address`. */
export const addressFields = (Object.keys(table) as FieldName[]).filter(name => profileFields[name].isInAddress)

/** Names that older settings and screens use. "name" means first and last name. */
const otherNames: Record<string, FieldName[]> = {
  name: ['first_name', 'last_name'],
  firstName: ['first_name'],
  lastName: ['last_name'],
  emailRepeat: ['email_repeat'],
  passwordRepeat: ['password_repeat'],
  customerId: ['customer_id'],
  cityCode: ['city_code'],
  streetNumber: ['street_number'],
}

/** Returns the profile fields for a name in the client's settings. For example, "name" means first and last name. */
export function fieldsNamed(name: string): FieldName[] {
  if (Object.hasOwn(otherNames, name)) return otherNames[name]!
  return isProfileField(name) ? [name] : []
}

/** Returns the name of the field's entry under `attributes` in the client's settings. */
export function settingNameOf(name: string): string {
  const [field] = fieldsNamed(name)
  return field ? (profileFields[field].ruledBy ?? field) : name
}

export function readField(user: Partial<UserProfile>, name: string): unknown {
  const { isInAddress, sentAs }: Partial<ProfileField> = isProfileField(name) ? table[name] : {}
  return isInAddress ? user.address?.[name as 'city'] : user[sentAs ?? name]
}

export function gendersOf({ genders_list: genders = [], attributes }: AuthSettings, isRequired = false): Choice[] {
  // The values 0 and "" mean "no answer". If an answer is required, those options are left out.
  const answers = genders.filter(({ value }) => value)
  if (answers.length) return isRequired || attributes?.gender?.required ? answers : genders
  if (genders.length) warnDevelopers('auth.genders_list has no option with a value, so the default genders are used.')
  return [
    { title: t('registerScreen.genderFemaleText'), value: 'female' },
    { title: t('registerScreen.genderMaleText'), value: 'male' },
  ]
}

const keyboards = ['numeric', 'number-pad', 'decimal-pad', 'phone-pad', 'email-address', 'url'] as const

/** Returns the on-screen keyboard that the client has set for the customer card's number. */
function cardKeyboard(settings: AuthSettings): Field['inputProps'] {
  const type = settings.attributes?.customer_id?.validators?.type
  return { keyboardType: type === 'number' ? 'numeric' : (keyboards.find(keyboard => keyboard === type) ?? 'default') }
}

/** Describes a profile field for its input. `settings` are the client's "auth" settings. */
export function describeField(name: FieldName, settings: AuthSettings, isRequired = false): Field {
  const { type, text, testID, divider } = profileFields[name]
  const label = t(text) + (isRequired ? ' *' : '')
  return {
    type,
    label,
    divider,
    testID: `auth.input.${testID}`,
    inputProps: name === 'customer_id' ? cardKeyboard(settings) : undefined,
    ...(name === 'gender' && { options: [{ title: label, value: 'placeholder' }, ...gendersOf(settings, isRequired)] }),
  }
}
