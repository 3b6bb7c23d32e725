import { entry, isInitialized, type State } from '@app/resources'
import { getExtensionSettings, getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { getUser, isAuthenticated } from 'brivola.application/app/customer/selectors'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { createSelector } from 'reselect'
import { hasInput } from '../../fields/customUserFields'
import { getCheckedCategories } from '../../fields/emptyCategories'
import { addressFields, settingNameOf } from '../../fields/profileFields'
import { verificationParams } from '../../gates/openGate'
import { getAllRegistrationScreens } from '../../login/loginChoice'
import { getLoginSettings, isOffered } from '../../login/loginOptions'
import { findConfiguredSteps } from '../../profile/askedFields'
import { isFieldRequired } from '../../profile/conditions'
import { getMissingAuthData } from '../../profile/missingData'
import { isProfilingEnabled } from '../../profile/progressiveProfiling'
import { getCustomUserFields, getStoredUserFields, isTosRequired } from '../../state/selectors'
import { signedInData } from '../fields/visibility'
import type { FormValues } from '../form/flowForm'
import { findConfiguredFields } from './configuredFields'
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
 * All screens of the login, by key. If the client's screens include the first one, they replace the app's screens of the same
 * name. Otherwise the app's screens replace the client's. If the client's also include registration steps, the app adds no screens.
 */
export const selectLoginFlowScreens: (state: State) => LoginFlowScreenConfig = createSelector(
  [
    selectServerScreens,
    state => (findConfiguredSteps(selectServerScreens(state)).length ? undefined : selectGeneratedScreens(state)),
  ],
  (own, generated) => (entry(own, 'login_screen_0') ? { ...generated, ...own } : { ...own, ...generated }),
)

export const selectEditModeScreen: (state: State) => LoginFlowScreen = createSelector(
  [state => entry(selectServerScreens(state), 'account_edit_screen'), selectFields],
  (own, fields) => own ?? generateEditScreenFromConfiguration(fields),
)

/** The registration's steps that ask for something, in order. */
export const selectVisibleRegistrationScreens: (state: State) => string[] = createSelector(
  [selectLoginFlowScreens, selectFields, getCheckedCategories],
  (screens, definitions) => {
    const unanswerable = definitions.filter(definition => !hasInput(definition)).map(({ key }) => `custom_fields.${key}`)
    const asksFor = (key: string) => findConfiguredFields(screens[key]?.components)
    return getAllRegistrationScreens(screens).filter(key => asksFor(key).some(field => !unanswerable.includes(field)))
  },
)

/** Returns whether a step asks a new customer for anything. The need for an address may depend on earlier answers. */
export function isStepNeeded(state: State, key: string, answers: FormValues): boolean {
  if (findConfiguredSteps(selectServerScreens(state)).length) return true
  return findConfiguredFields(selectLoginFlowScreens(state)[key]?.components).some(field => {
    if (!addressFields.some(name => name === field)) return true
    const settings = selectUserFieldSettings(state, field) ?? {}
    return isFieldRequired(settings, answers) || isProfilingEnabled(settings)
  })
}

/** The steps with data that a signed-in customer still lacks. */
export const selectVerificationModeScreens: (state: State) => string[] = createSelector(
  [selectLoginFlowScreens, getMissingAuthData, isTosRequired, getUser],
  (screens, missing, needsTerms, user) => {
    const { userAttributes = [], customUserFields = [] } = missing
    const open = [...userAttributes, ...customUserFields.map(key => `custom_fields.${key}`), ...(needsTerms ? ['tos'] : [])]
    const situation = signedInData({ missing, needsTerms, user })
    const asksFor = (key: string) => findConfiguredFields(screens[key]?.components, situation)
    return getAllRegistrationScreens(screens).filter(key => asksFor(key).some(field => open.includes(field)))
  },
)

/** Route parameters for the first step with data that a signed-in customer lacks. */
export const selectVerificationFlowConfig = (state: State) => verificationParams(selectVerificationModeScreens(state)[0])

export function selectPhoneAuthStatus(state: State) {
  const settings = getLoginSettings(state)
  const [firebase, internal] = [isOffered('phone', settings), isOffered('sms', settings)]
  return { enabled: firebase || internal, firebase, internal }
}

export const selectEmailAuthEnabled = (state: State): boolean => isOffered('email', getLoginSettings(state))

/** First and last name share one entry of the settings. */
export const selectUserFieldSettings = (state: State, name: string) =>
  entry(selectAuthSettings(state)?.attributes, settingNameOf(name))

export const selectCustomFieldSettings = (state: State, key: string): CustomUserField | undefined =>
  getCustomUserFields(state)?.find(field => field.key === key)

/** Returns the steps for a new customer, or those that a signed-in customer still has to fill in. */
export function readSteps(): string[] {
  const state = getStore().getState()
  return (isAuthenticated(state) ? selectVerificationModeScreens : selectVisibleRegistrationScreens)(state)
}

/** Read once: the count must not change while a finished step is still visible. */
export const useSteps = () => useState(readSteps)[0]
