import { entry, type State } from '@app/resources'
import type { AppSettings } from '@app/settings/app'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { type Country, noCountry } from 'brivola.application/app/customer/currentCountry'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { getInviteCodeRedeemability } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { CustomUserField, ProfilingSettings, UserProfile } from 'brivola.application/app/customer/types'
import { readSecret, type SecretParam } from 'brivola.navigation/app/routing/routeParams'
import type { Choice } from '../fields/Field'
import type { GroupLayout, SignupAttribute } from '../fields/fieldGroups'
import { type FieldName, fieldsNamed, settingNameOf } from '../fields/profileFields'
import { fieldSentAs } from '../fields/refusal'
import { plainAnswer } from '../fields/sentAnswers'
import { isAnyConditionMet } from '../profile/conditions'
import { getMissingAuthData } from '../profile/missingData'
import { type FieldNames, isProfilingEnabled, wasAsked } from '../profile/progressiveProfiling'
import { hasVerificationField } from '../profile/verification'
import { getCustomUserFields } from '../state/selectors'

/** Everything that the customer has entered; nothing of it is lost by a refusal or a step. */
export interface RegistrationValues extends Record<Exclude<FieldName, 'gender' | 'country'>, string> {
  gender?: Choice
  country: Country
  friendInviteCode: { checked: boolean; value: string }
  customUserFields: Record<string, unknown>
  tosAccepted: boolean
}

/** Every task has a form of its own, though its screen is the same. */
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

export interface RegistrationParams {
  signupMode?: boolean
  needsTos?: boolean
  /** What a signed-in customer lacks as the screen opens. Once he has answered, other things may: then it begins anew. */
  missing?: FieldNames
  /** What a configured login screen has collected: it is registered with these credentials. */
  customLoginConfig?: SecretParam<Record<string, unknown>>
  onVerificationSuccess?: () => void
}

/** What a registration screen can draw. */
export interface Drawing {
  canDraw: (attribute: SignupAttribute) => boolean
  /** How the client arranges the fields of a group. */
  layouts: GroupLayout[]
}

/** What the screen was opened for, fixed from then on. */
export interface RegistrationTask extends Drawing {
  /** False: a signed-in customer adds what is missing. */
  signupMode: boolean
  needsTos: boolean
  authSettings: AuthSettings
  appSettings: AppSettings
  user?: UserProfile
  missing: FieldNames
  /** Fields that a configured login has collected before: they go along, and nobody types them twice. */
  given: string[]
  /** The client's own fields that this customer is asked for. */
  customFields: CustomUserField[]
  /** Fields that are asked for whatever the settings say. */
  alwaysRequired: string[]
}

/** "name" stands for both halves, here and in the settings. */
function givenFields(credentials: object = {}): string[] {
  const fields = Object.keys(credentials).flatMap(name => [name, fieldSentAs(name), ...fieldsNamed(name)])
  return fields.includes('first_name') && fields.includes('last_name') ? [...fields, 'name'] : fields
}

const newAccountFields = ['email', 'password', 'password_repeat', 'terms_and_privacy', 'friend_invite']

/** Reads once what this customer has to be asked for: settings that arrive later must not move the fields about. */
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
    given: givenFields(readSecret(customLoginConfig)),
    customFields: (missing.customUserFields ?? []).flatMap(key => definitions.find(field => field.key === key) ?? []),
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

const settingsOf = (task: RegistrationTask, name: string): ProfilingSettings | undefined =>
  task.authSettings.attributes?.[settingNameOf(name)]

/** Choices, places and countries count by what is sent of them; the gender's own placeholder is 0. */
export const plainValue = (value: unknown): unknown => (typeof value === 'object' ? plainAnswer(value) || '' : (value ?? ''))

/** A condition looks at what is typed, or at the profile of who is signed in. */
export function readCondition({ signupMode, user }: RegistrationTask, values: RegistrationValues) {
  return (source: 'user' | 'custom_user_field', name: string): unknown => {
    if (source === 'user')
      return signupMode ? plainValue((values as unknown as Record<string, unknown>)[name]) : (user?.[name] ?? '')
    const stored = signupMode || !user ? undefined : readCustomField(user, name)
    return plainValue(stored ?? values.customUserFields[name])
  }
}

/** `name` is that of a field, or the one that stands for it in the client's settings. */
export function isUserFieldRequired(name: string, task: RegistrationTask, values: RegistrationValues): boolean {
  const settingName = settingNameOf(name)
  if (task.alwaysRequired.includes(settingName)) return true
  const settings = settingsOf(task, name)
  if (Array.isArray(settings?.required_conditions)) {
    return isAnyConditionMet(settings.required_conditions, readCondition(task, values))
  }
  const fallback = entry(task.appSettings, `registration_require_${settingName}`) ?? requiredByDefault.includes(settingName)
  return Boolean(settings?.required ?? fallback)
}

/** Optional fields that the client wants to be asked for all the same. */
export const isUserFieldOptional = (name: string, task: RegistrationTask, values: RegistrationValues): boolean =>
  !isUserFieldRequired(name, task, values) && Boolean(isProfilingEnabled(settingsOf(task, name) ?? {}))

/** "email_repeat" is missing with "email", "city_code" with "city". */
export function isUserFieldMissing(name: string, task: RegistrationTask): boolean {
  const field = fieldsNamed(name)[0] ?? name
  return task.alwaysRequired.includes(field) || (task.missing.userAttributes ?? []).some(missing => field.includes(missing))
}
