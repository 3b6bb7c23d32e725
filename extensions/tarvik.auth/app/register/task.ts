import { getInviteCodeRedeemability } from 'tarvik.loyalty/app/relationship/selectors'
import { noCountry } from '../country/currentCountry'
import { getMissingAuthData } from '../profile/missingData'
import { hasVerificationField } from '../profile/verification'
import { getAppSettings, getCustomUserFields, getUser, getVrelSettings } from '../state/selectors'
import type { RegistrationTask, RegistrationValues } from './types'

export const emptyValues: RegistrationValues = {
  email: '',
  emailRepeat: '',
  password: '',
  passwordRepeat: '',
  firstName: '',
  lastName: '',
  birthday: '',
  customerId: '',
  city: '',
  cityCode: '',
  street: '',
  streetNumber: '',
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
  /** What a configured login screen has collected: it is registered with these credentials. */
  customLoginConfig?: Record<string, unknown> | null
  onRegisterSuccess?: () => void
  onVerificationSuccess?: () => void
}

const newAccountFields = ['email', 'password', 'passwordRepeat', 'terms_and_privacy', 'friend_invite']

/** Reads once what this customer has to be asked for: settings that arrive later must not move the fields about. */
export function createTask(state: any, { signupMode = true, needsTos = false }: RegistrationParams): RegistrationTask {
  const authSettings = getVrelSettings(state, 'auth') ?? {}
  const user = getUser(state)
  const missing = getMissingAuthData(state)
  const definitions = getCustomUserFields(state) ?? []
  const lacksContact = authSettings.user_verification_field_required === true && !hasVerificationField(user)
  return {
    signupMode,
    needsTos,
    authSettings,
    appSettings: getAppSettings(state) ?? {},
    user,
    missing,
    customFields: (missing.customUserFields ?? []).flatMap(key => definitions.find(field => field.key === key) ?? []),
    alwaysRequired: signupMode
      ? newAccountFields
      : [
          ...(getInviteCodeRedeemability(state) ? ['friend_invite'] : []),
          ...(needsTos ? ['terms_and_privacy'] : []),
          ...(lacksContact ? ['email'] : []),
        ],
  }
}
