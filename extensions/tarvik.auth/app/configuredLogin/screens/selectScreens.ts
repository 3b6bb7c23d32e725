import { entry, isInitialized, type State } from '@app/resources'
import { getExtensionSettings, getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { getUser, isAuthenticated, isDeviceUser } from 'brivola.application/app/customer/selectors'
import type { CustomUserField, ProfilingSettings } from 'brivola.application/app/customer/types'
import { getStore } from 'brivola.redux/app/store'
import { createSelector } from 'reselect'
import { hasInput } from '../../fields/customUserFields'
import { getCheckedCategories } from '../../fields/emptyCategories'
import { addressFields, settingNameOf } from '../../fields/profileFields'
import { TERMS } from '../../gates/deviceLoginScreens'
import { verificationParams } from '../../gates/openGate'
import { getLoginSettings, isOffered } from '../../login/loginOptions'
import { findConfiguredSteps, getAllRegistrationScreens } from '../../profile/askedFields'
import { isFieldRequired } from '../../profile/conditions'
import { getMissingAuthData } from '../../profile/missingData'
import { getProfileSettings } from '../../profile/profileSettings'
import { isProfilingEnabled } from '../../profile/progressiveProfiling'
import { getCustomUserFields, getStoredUserFields, isTosRequired } from '../../state/selectors'
import { signedInData } from '../fields/visibility'
import type { FormValues } from '../form/flowForm'
import { findConfiguredFields, hasPassword } from './configuredFields'
import { generateEditScreenFromConfiguration, generateLoginFlowConfiguration } from './generateScreens'
import type { LoginFlowScreen, LoginFlowScreenConfig } from './nodes'

const noScreens: LoginFlowScreenConfig = {}
const noSettings: AuthSettings = {}
const noFields: CustomUserField[] = []

const selectAuthSettings = (state: State) => getVrelSettings(state, 'auth')
const selectFields = (state: State) => getCustomUserFields(state) ?? noFields
const selectServerScreens = (state: State) =>
  (getVrelSettings(state, 'navigation')?.screens as LoginFlowScreenConfig | undefined) ?? noScreens

/** The screens that the app generates from the client's settings. */
export const selectGeneratedScreens: (state: State) => LoginFlowScreenConfig = createSelector(
  [
    selectAuthSettings,
    selectFields,
    state => getExtensionSettings(state, 'tarvik.auth'),
    state => isInitialized(getStoredUserFields(state)),
  ],
  (auth = noSettings, fields, configuration, hasFields) =>
    generateLoginFlowConfiguration(auth, fields, configuration, auth !== noSettings && hasFields),
)

/**
 * The screens of the login and registration, by key. If the client has a `login_screen_0`, the client's screens replace the app's
 * screens with the same keys. If the client also has registration steps, all of the app's screens are left out.
 */
export const selectLoginFlowScreens: (state: State) => LoginFlowScreenConfig = createSelector(
  [
    selectServerScreens,
    state => (findConfiguredSteps(selectServerScreens(state)).length ? undefined : selectGeneratedScreens(state)),
  ],
  (configured, generated) =>
    entry(configured, 'login_screen_0') ? { ...generated, ...configured } : { ...configured, ...generated },
)

export const selectEditModeScreen: (state: State) => LoginFlowScreen = createSelector(
  [state => entry(selectServerScreens(state), 'account_edit_screen'), selectFields],
  (configured, fields) => configured ?? generateEditScreenFromConfiguration(fields),
)

/** The registration steps with something to fill in, in order. Only fields inside a `VisibilityControl` count. */
export const selectVisibleRegistrationScreens: (state: State) => string[] = createSelector(
  [selectLoginFlowScreens, selectFields, getCheckedCategories],
  (screens, definitions) => {
    const unanswerable = definitions.filter(definition => !hasInput(definition)).map(({ key }) => `custom_fields.${key}`)
    const asksFor = (key: string) => findConfiguredFields(screens[key]?.components)
    return getAllRegistrationScreens(screens).filter(key => asksFor(key).some(field => !unanswerable.includes(field)))
  },
)

const OWN_FIELD = 'custom_fields.'

/**
 * Returns whether the customer has to see this step. For new customers, earlier answers can make the address and the client's own
 * fields unnecessary.
 */
export function isStepNeeded(state: State, key: string, answers: FormValues): boolean {
  // One of the client's own steps may already have asked for the terms.
  if (key === TERMS) return !answers.tos
  if (isAuthenticated(state) || findConfiguredSteps(selectServerScreens(state)).length) return true
  const isAskedFor = (settings: ProfilingSettings = {}) => isFieldRequired(settings, answers) || isProfilingEnabled(settings)
  return findConfiguredFields(selectLoginFlowScreens(state)[key]?.components).some(field => {
    if (field.startsWith(OWN_FIELD)) {
      const definition = selectCustomFieldSettings(state, field.slice(OWN_FIELD.length))
      return definition && hasInput(definition) && isAskedFor(definition)
    }
    return !addressFields.some(name => name === field) || isAskedFor(selectUserFieldSettings(state, field))
  })
}

/**
 * The steps that ask a signed-in customer for missing data. With an anonymous account, they register here, so they also choose a
 * password. If the client's own steps lack the terms, the app's own step asks for them.
 */
export const selectVerificationModeScreens: (state: State) => string[] = createSelector(
  [selectLoginFlowScreens, getMissingAuthData, isTosRequired, getUser],
  (screens, missing, needsTerms, user) => {
    const { userAttributes = [], customUserFields = [] } = missing
    const missingFields = [
      ...userAttributes,
      ...customUserFields.map(key => `custom_fields.${key}`),
      ...(needsTerms ? ['tos'] : []),
    ]
    const data = signedInData({ missing, needsTerms, user })
    const asksFor = (key: string) => findConfiguredFields(screens[key]?.components, data)
    const steps = getAllRegistrationScreens(screens).filter(
      key =>
        asksFor(key).some(field => missingFields.includes(field)) ||
        (isDeviceUser(user) && hasPassword(screens[key]?.components)),
    )
    return needsTerms && !steps.some(key => asksFor(key).includes('tos')) ? [...steps, TERMS] : steps
  },
)

/** Route parameters for the first step that asks a signed-in customer for missing data. */
export const selectVerificationFlowConfig = (state: State) => verificationParams(selectVerificationModeScreens(state)[0])

export function selectPhoneAuthStatus(state: State) {
  const settings = getLoginSettings(state)
  const [firebase, internal] = [isOffered('phone', settings), isOffered('sms', settings)]
  return { enabled: firebase || internal, firebase, internal }
}

export const selectEmailAuthEnabled = (state: State): boolean => isOffered('email', getLoginSettings(state))

/** First and last name share the same settings. */
export const selectUserFieldSettings = (state: State, name: string) =>
  entry(getProfileSettings(state)?.attributes, settingNameOf(name))

export const selectCustomFieldSettings = (state: State, key: string): CustomUserField | undefined =>
  getCustomUserFields(state)?.find(field => field.key === key)

/** Returns the steps of the registration. For signed-in customers, only those that ask for missing data. */
export function readSteps(): string[] {
  const state = getStore().getState()
  return (isAuthenticated(state) ? selectVerificationModeScreens : selectVisibleRegistrationScreens)(state)
}
