import type { CustomUserField, UserProfile } from '../state/types'
import { isEmptyValue } from './attributes'

interface FormValues {
  email?: string
  customUserFields?: Record<string, unknown>
}

/** Some fields can only be switched on by a customer with an e-mail address. */
export const isCustomUserFieldRequirementFulfilled = (field: CustomUserField, values: FormValues, user?: UserProfile): boolean =>
  !field.metadata?.requirements?.email || !isEmptyValue(values.email) || !isEmptyValue(user?.email)

export const getCustomUserFieldSwitchValue = (field: CustomUserField, values: FormValues, user?: UserProfile): boolean =>
  values.customUserFields?.[field.key] === true && isCustomUserFieldRequirementFulfilled(field, values, user)
