import type { AnyProps } from '@app/kit'
import { entry, isInitialized, type State } from '@app/resources'
import { getExtensionSettings, getVrelSettings } from '@app/shell/settings/selectors'
import type { AuthSettings } from '@app/shell/settings/server'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { createSelector } from 'reselect'
import { settingNameOf } from '../../fields/profileFields'
import { verificationParams } from '../../gates/openFlowScreen'
import { getAllRegistrationScreens } from '../../login/loginScreens'
import { getMissingAuthData } from '../../profile/missingData'
import { getCustomUserFields, getStoredUserFields, isTosRequired } from '../../state/selectors'
import { generateEditScreenFromConfiguration, generateLoginFlowConfiguration } from './generateScreens'
import type { LoginFlowScreen, LoginFlowScreenConfig } from './nodes'

const noScreens: LoginFlowScreenConfig = {}
const noSettings: AuthSettings = {}
const noFields: CustomUserField[] = []

const selectAuthSettings = (state: State) => getVrelSettings(state, 'auth')
const selectFields = (state: State) => getCustomUserFields(state) ?? noFields
const selectServerScreens = (state: State) =>
  (getVrelSettings(state, 'navigation')?.screens as LoginFlowScreenConfig | undefined) ?? noScreens

/** The screens that the app puts together from the client's settings. */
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

/** All screens of the login: those of the client as soon as he has a first one of his own. */
export const selectLoginFlowScreens: (state: State) => LoginFlowScreenConfig = createSelector(
  [
    selectServerScreens,
    state => (entry(selectServerScreens(state), 'login_screen_0') ? undefined : selectGeneratedScreens(state)),
  ],
  (own, generated) => (generated ? { ...own, ...generated } : own),
)

export const selectEditModeScreen: (state: State) => LoginFlowScreen = createSelector(
  [state => entry(selectServerScreens(state), 'account_edit_screen'), selectFields],
  (own, fields) => own ?? generateEditScreenFromConfiguration(fields),
)

/** The fields that a tree asks for: "city", "custom_fields.club". */
export function findConfiguredFields(tree: unknown): string[] {
  if (Array.isArray(tree)) return [...new Set(tree.flatMap(findConfiguredFields))]
  const { name, props } = (tree ?? {}) as { name?: string; props?: AnyProps }
  if (name !== 'VisibilityControl' || !props?.name) return props?.children ? findConfiguredFields(props.children) : []
  const isCustomField = Array.isArray(props.children) && props.children[0]?.props?.isCustomField === true
  return [isCustomField ? `custom_fields.${props.name}` : props.name]
}

const selectRegistrationFields = createSelector([selectLoginFlowScreens], screens =>
  getAllRegistrationScreens(screens).map(key => ({ key, fields: findConfiguredFields(screens[key]?.components) })),
)

/** The steps of a registration, in their order. */
export const selectVisibleRegistrationScreens: (state: State) => string[] = createSelector([selectRegistrationFields], steps =>
  steps.filter(({ fields }) => fields.length).map(({ key }) => key),
)

/** The steps that hold what a signed-in customer still lacks. */
export const selectVerificationModeScreens: (state: State) => string[] = createSelector(
  [selectRegistrationFields, getMissingAuthData, isTosRequired],
  (steps, { userAttributes = [], customUserFields = [] }, needsTerms) => {
    const isMissing = (field: string) =>
      (field === 'tos' && needsTerms) ||
      (field.startsWith('custom_fields.')
        ? customUserFields.includes(field.slice('custom_fields.'.length))
        : userAttributes.includes(field))
    return steps.filter(({ fields }) => fields.some(isMissing)).map(({ key }) => key)
  },
)

/** How the first of these steps opens. */
export const selectVerificationFlowConfig = (state: State) => verificationParams(selectVerificationModeScreens(state)[0])

export function selectPhoneAuthStatus(state: State) {
  const { enable_firebase_phone_auth: firebase = false, enable_sms_login: internal = false } = selectAuthSettings(state) ?? {}
  return { enabled: firebase || internal, firebase, internal }
}

export const selectEmailAuthEnabled = (state: State): boolean =>
  getExtensionSettings(state, 'tarvik.auth').providers?.email?.enabled ?? false

/** Both names share one entry of the settings. */
export const selectUserFieldSettings = (state: State, name: string) =>
  entry(selectAuthSettings(state)?.attributes, settingNameOf(name))

export const selectCustomFieldSettings = (state: State, key: string): CustomUserField | undefined =>
  getCustomUserFields(state)?.find(field => field.key === key)

/** The steps of a new customer, or those that a signed-in one still has before him. */
export function readSteps(): string[] {
  const state = getStore().getState()
  return (isAuthenticated(state) ? selectVerificationModeScreens : selectVisibleRegistrationScreens)(state)
}

/** Read once: a step that is done must not change the count while it still shows. */
export const useSteps = () => useState(readSteps)[0]
