import { getCurrentCountry } from '../country/currentCountry'
import { setupScreenSettings } from '../country/setupScreenSettings'
import { getValidMomentDate } from '../profile/attributeValidators'
import type { UserProfile } from '../state/types'
import type { RegistrationValues } from './types'

/** Leaves out what is empty. */
function filled(fields: Record<string, unknown>): Record<string, unknown> {
  const isFilled = (value: unknown) =>
    value !== undefined && value !== null && value !== '' && (typeof value !== 'object' || Object.keys(value).length > 0)
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => isFilled(value)))
}

/** With the country setup on, the customer lives where he said, or where he set the app up. */
function countryOf(values: RegistrationValues, user?: UserProfile): string {
  const picked = values.country.cca2
  if (picked || !setupScreenSettings.isEnabled() || !setupScreenSettings.isResidenceCountry()) return picked
  return user?.address?.country || getCurrentCountry()
}

const customFields = (entered: Record<string, any>) =>
  Object.entries(entered)
    .map(([key, value]) => ({ key, value: value?.value ?? value }))
    .filter(({ value }) => value !== 'placeholder')

/** What the server gets: only what was filled in. */
export function getRequestBody(values: RegistrationValues, user?: UserProfile): Record<string, unknown> {
  const { firstName, lastName, selectedGender } = values
  const hasName = Boolean(firstName && lastName)
  const setupFields = setupScreenSettings.isEnabled() ? { current_country: getCurrentCountry() } : {}
  return filled({
    password: values.password,
    email: values.email,
    first_name: hasName ? firstName : '',
    last_name: hasName ? lastName : '',
    customer_id: values.customerId,
    address: filled({
      street: values.street,
      city: values.city,
      city_code: values.cityCode,
      country: countryOf(values, user),
      street_number: values.streetNumber,
      state: values.state,
    }),
    gender: selectedGender?.value || undefined,
    birthday: values.birthday && getValidMomentDate(values.birthday)?.format('YYYY-MM-DD'),
    phone_number: values.phone,
    custom_fields: customFields({ ...values.customUserFields, ...setupFields }),
  })
}
