import { entry, type State } from '@app/resources'
import type { AppSettings } from '@app/settings/app'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { type Country, noCountry } from 'brivola.application/app/customer/currentCountry'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { getInviteCodeRedeemability } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { readSecret, type SecretParam } from 'brivola.navigation/app/routing/routeParams'
import { chosenAnswer } from '../fields/customUserFields'
import type { Choice } from '../fields/Field'
import type { GroupLayout, SignupAttribute } from '../fields/fieldGroups'
import { type FieldName, fieldsNamed, settingNameOf } from '../fields/profileFields'
import { formNameOf } from '../fields/serverErrors'
import { isAnyConditionMet, isCustomFieldRequired } from '../profile/conditions'
import { getMissingAuthData } from '../profile/missingData'
import { type FieldNames, isProfilingEnabled, wasAsked } from '../profile/progressiveProfiling'
import { hasVerificationField } from '../profile/verification'
import { getCustomUserFields } from '../state/selectors'
import type { Consent } from '../terms/consent'

/** Everything that the customer has entered, in all steps. */
export interface RegistrationValues extends Record<Exclude<FieldName, 'gender' | 'country'>, string> {
  gender?: Choice
  country: Country
  friendInviteCode: { checked: boolean; value: string }
  customUserFields: Record<string, unknown>
  tosAccepted: boolean
}

/** The form's React key. The form restarts if the same screen asks for other data. */
export const taskKey = ({ signupMode, needsTos, missing }: RegistrationParams) => JSON.stringify([signupMode, needsTos, missing])

export const emptyValues: RegistrationValues = {
  email: '',
  email_repeat: '',
  password: '',
  password_repeat: '',
  first_name: '',
  last_name: '',
  birthday: '',
  customer_id: '',
  city: '',
  city_code: '',
  street: '',
  street_number: '',
  state: '',
  phone: '',
  country: noCountry,
  friendInviteCode: { checked: false, value: '' },
  customUserFields: {},
  tosAccepted: false,
}

export interface RegistrationParams extends Consent {
  signupMode?: boolean
  needsTos?: boolean
  /** The fields that a signed-in customer still has to fill in. */
  missing?: FieldNames
  /** Answers from the client's own login screen. They are sent with the registration. */
  customLoginConfig?: SecretParam<Record<string, unknown>>
  onVerificationSuccess?: () => void
}

/** Describes which fields the registration screen can draw, and how it arranges them. */
export interface Drawing {
  canDraw: (attribute: SignupAttribute) => boolean
  /** The client's arrangement of each group's fields. */
  layouts: GroupLayout[]
}

/** Everything that decides what the customer is asked for. Read once, when the screen opens. */
export interface RegistrationTask extends Drawing {
  /** True for a new account, false if a signed-in customer adds missing data. */
  signupMode: boolean
  needsTos: boolean
  authSettings: AuthSettings
  appSettings: AppSettings
  user?: UserProfile
  missing: FieldNames
  /** Fields that the customer has already filled in on the client's own login screen. They are sent, but not asked for again. */
  enteredAtLogin: string[]
  /** The client's own fields that this customer is asked for. */
  customFields: CustomUserField[]
  /** Fields that are required whatever the settings say. */
  alwaysRequired: string[]
}

/** Returns all names of the fields in `credentials`. For example, first and last name together are also called "name". */
function allNamesOf(credentials: object = {}): string[] {
  const fields = Object.keys(credentials).flatMap(name => [name, formNameOf(name), ...fieldsNamed(name)])
  return fields.includes('first_name') && fields.includes('last_name') ? [...fields, 'name'] : fields
}

const newAccountFields = ['email', 'password', 'password_repeat', 'terms_and_privacy', 'friend_invite']

/** Copies the settings, so that the fields don't change if new settings arrive while the customer types. */
export function createTask(state: State, params: RegistrationParams, drawing: Drawing): RegistrationTask {
  const { signupMode = true, needsTos = false, customLoginConfig } = params
  const authSettings = getVrelSettings(state, 'auth') ?? {}
  const user = getUser(state)
  const missing = params.missing ?? getMissingAuthData(state)
  const definitions = getCustomUserFields(state) ?? []
  const lacksContact = authSettings.user_verification_field_required === true && !hasVerificationField(user)
  return {
    ...drawing,
    signupMode,
    needsTos,
    authSettings,
    appSettings: getAppSettings(state) ?? {},
    user,
    missing,
    enteredAtLogin: allNamesOf(readSecret(customLoginConfig)),
    customFields: (missing.customUserFields ?? [])
      .flatMap(key => definitions.find(field => field.key === key) ?? [])
      .map(field => ({ ...field, required: isCustomFieldRequired(field, user ?? {}) })),
    alwaysRequired: signupMode
      ? newAccountFields
      : [
          ...(getInviteCodeRedeemability(state) && !wasAsked('friend_invite') ? ['friend_invite'] : []),
          ...(needsTos ? ['terms_and_privacy'] : []),
          ...(lacksContact ? ['email'] : []),
        ],
  }
}

const requiredByDefault = ['email', 'name']

export const settingsOf = (task: RegistrationTask, name: string) => task.authSettings.attributes?.[settingNameOf(name)]

/** Returns an answer as the server expects it. A placeholder becomes an empty string. */
export const plainValue = (value: unknown): unknown => (typeof value === 'object' ? chosenAnswer(value) || '' : (value ?? ''))

/**
 * Returns a function that looks up answers: for new customers in the form, for signed-in customers in their profile. If the
 * profile lacks one of the client's own fields, reads it from the form.
 */
export function answerReader({ signupMode, user }: RegistrationTask, values: RegistrationValues) {
  return (source: 'user' | 'custom_user_field', name: string): unknown => {
    if (source === 'user') {
      const field = fieldsNamed(name)[0] ?? name
      return signupMode ? plainValue(values[field as FieldName]) : (user?.[name] ?? '')
    }
    const stored = signupMode || !user ? undefined : readCustomField(user, name)
    return plainValue(stored ?? values.customUserFields[name])
  }
}

/** `name` is a field's name in the form or in the client's settings. */
export function isUserFieldRequired(name: string, task: RegistrationTask, values: RegistrationValues): boolean {
  const settingName = settingNameOf(name)
  if (task.alwaysRequired.includes(settingName)) return true
  const settings = settingsOf(task, name)
  if (Array.isArray(settings?.required_conditions)) {
    return isAnyConditionMet(settings.required_conditions, answerReader(task, values))
  }
  const fallback = entry(task.appSettings, `registration_require_${settingName}`) ?? requiredByDefault.includes(settingName)
  return Boolean(settings?.required ?? fallback)
}

/** Returns whether the client asks for a field, but lets customers leave it empty. */
export const isUserFieldOptional = (name: string, task: RegistrationTask, values: RegistrationValues): boolean =>
  !isUserFieldRequired(name, task, values) && Boolean(isProfilingEnabled(settingsOf(task, name) ?? {}))

/** "first_name" and "last_name" are missing if "name" is, and "city_code" is missing if "city" is. */
export function isUserFieldMissing(name: string, task: RegistrationTask): boolean {
  const field = fieldsNamed(name)[0] ?? name
  return task.alwaysRequired.includes(field) || (task.missing.userAttributes ?? []).some(missing => field.includes(missing))
}
