import type { CustomUserField } from '../state/types'
import { isUserFieldMissing, isUserFieldRequired } from './fieldRules'
import { CUSTOM_FIELD } from './signupSteps'
import type { RegistrationTask, RegistrationValues, SignupStep } from './types'

export interface StepFields {
  hasTerms: boolean
  customFields: CustomUserField[]
  userFields: Record<string, any>
}

const readers: Record<string, (values: RegistrationValues) => Record<string, unknown>> = {
  name: ({ firstName, lastName }) => ({ firstName, lastName }),
  city_code: ({ cityCode }) => ({ cityCode }),
  gender: ({ selectedGender }) => ({ gender: selectedGender }),
  customer_id: ({ customerId }) => ({ customer_id: customerId }),
  street_number: ({ streetNumber }) => ({ streetNumber }),
  friend_invite: ({ friendInviteCode }) => ({ friend_invite: friendInviteCode.value }),
}

/** What the step holds and what was entered there. A field that the screen does not draw can't be filled, so it is left out. */
export function fieldsOfStep(
  step: SignupStep | undefined,
  values: RegistrationValues,
  customFields: CustomUserField[],
  isDrawn: (key: string) => boolean,
): StepFields {
  const attributes = (step?.groups ?? []).flatMap(group => group.attributes)
  const own = attributes.filter(({ type }) => type === CUSTOM_FIELD)
  const profile = attributes.filter(({ key, type }) => type !== CUSTOM_FIELD && key !== 'terms_and_privacy' && isDrawn(key))
  const read = (key: string) =>
    Object.hasOwn(readers, key) ? readers[key]!(values) : { [key]: (values as unknown as Record<string, unknown>)[key] }
  return {
    hasTerms: attributes.some(({ key }) => key === 'terms_and_privacy'),
    customFields: own.flatMap(({ key }) => customFields.find(field => field.key === key) ?? []),
    userFields: Object.assign({}, ...profile.map(({ key }) => read(key))),
  }
}

const isBlank = (value: unknown) => typeof value !== 'string' || !value.trim()
const isEmpty = (value: unknown) => !value

interface Check {
  required?: string
  missing: string
  isEmpty: (value: any) => boolean
}
const check = (name: string, isEmptyValue: Check['isEmpty']): Check => ({
  required: name,
  missing: name,
  isEmpty: isEmptyValue,
})

const checks: Record<string, Check> = {
  email: check('email', isBlank),
  password: { missing: 'password', isEmpty: isBlank },
  firstName: check('name', isBlank),
  lastName: check('name', isBlank),
  gender: check('gender', option => !option || option.value === 0),
  birthday: check('birthday', isEmpty),
  customer_id: check('customer_id', isBlank),
  city: check('city', isBlank),
  cityCode: check('city_code', isEmpty),
  country: check('country', country => !country?.cca2),
  street: check('street', isBlank),
  streetNumber: check('street_number', isBlank),
  state: check('state', isBlank),
  phone: check('phone', isEmpty),
}

export const hasMissingUserFields = (
  userFields: Record<string, unknown>,
  task: RegistrationTask,
  values: RegistrationValues,
): boolean =>
  Object.entries(checks).some(
    ([name, { required, missing, isEmpty: isEmptyValue }]) =>
      name in userFields &&
      (!required || isUserFieldRequired(required, task, values)) &&
      isUserFieldMissing(missing, task) &&
      isEmptyValue(userFields[name]),
  )

/** A switch is always answered. Numbers and dates count as filled once they were touched. */
export const hasMissingCustomUserFields = (fields: CustomUserField[], entered: Record<string, any>): boolean =>
  fields.some(({ key, type, required }) => {
    if (type === 'bool' || !required) return false
    const value = entered[key]
    return type === 'text' ? !value : value === undefined || value === null || value.value === 'placeholder'
  })
