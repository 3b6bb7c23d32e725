import type { Country } from '../country/currentCountry'
import type { FieldNames } from '../profile/progressiveProfiling'
import type { Settings } from '../state/selectors'
import type { CustomUserField, UserProfile } from '../state/types'

export interface GenderOption {
  title: string
  value: string | number
}

/** Everything that the customer has entered; nothing of it is lost by a refusal or a step. */
export interface RegistrationValues {
  email: string
  emailRepeat: string
  password: string
  passwordRepeat: string
  firstName: string
  lastName: string
  /** "DD.MM.YYYY" */
  birthday: string
  customerId: string
  city: string
  cityCode: string
  street: string
  streetNumber: string
  state: string
  phone: string
  selectedGender?: GenderOption
  country: Country
  friendInviteCode: { checked: boolean; value: string }
  customUserFields: Record<string, any>
  tosAccepted: boolean
}

export type TextField = {
  [Name in keyof RegistrationValues]-?: RegistrationValues[Name] extends string ? Name : never
}[keyof RegistrationValues]

export interface SignupAttribute {
  key: string
  /** "custom_user_field", or nothing for a field of the profile. */
  type?: string
}

export interface SignupGroup {
  title?: string
  attributes: SignupAttribute[]
  /** No field of the group is required. */
  hideRequiredHint?: boolean
}

export interface SignupStep {
  groups: SignupGroup[]
}

/** What the screen was opened for, fixed from then on. */
export interface RegistrationTask {
  /** False: a signed-in customer adds what is missing. */
  signupMode: boolean
  needsTos: boolean
  authSettings: Settings
  appSettings: Settings
  user?: UserProfile
  missing: FieldNames
  /** The client's own fields that this customer is asked for. */
  customFields: CustomUserField[]
  /** Fields that are asked for whatever the settings say. */
  alwaysRequired: string[]
}
