import type { State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { isCustomLoginUsable, namedLogins } from '../classicLogin/usableLogins'
import { ext } from '../names'
import { getLoginSettings, isLoginFlowEnabled } from './loginOptions'

/** The screens set by `setLoginScreenForApp` and `setRegisterScreenForApp`. */
const overrides = { login: '', register: '' }

const registrations = ['RegisterScreen', 'GroupedRegisterScreen']

/** The setting may contain a screen's name or its full id. */
const findNamed = (names: string[], setting: string) => names.find(name => name === setting || ext(name) === setting)

export function getLoginScreenForApp(state: State): string {
  if (isLoginFlowEnabled()) return ext('GenericAuthScreen')
  if (overrides.login) return overrides.login
  const settings = getLoginSettings(state)
  const { custom_authentication_screen: custom, login_screen_name: setting = '' } = settings.auth ?? {}
  if (custom?.components?.length) {
    if (isCustomLoginUsable(custom, settings)) return ext('CustomLoginScreen')
    warnDevelopers('auth.custom_authentication_screen would lock some customers out, so the default login is used.')
  }
  const names = Object.keys(namedLogins)
  const named = findNamed(names, setting)
  if (named && namedLogins[named]!(settings)) return ext(named)
  if (named) warnDevelopers(`auth.login_screen_name: "${setting}" would lock some customers out, so ${names[0]} is used.`)
  else if (setting) warnDevelopers(`auth.login_screen_name: "${setting}" is unknown. Use one of ${names.join(', ')}.`)
  return ext(names[0]!)
}

/**
 * Returns the registration that belongs to the classic login screens. Clients can have one of these in a tab, even if the app
 * otherwise uses the configured login.
 */
export function getClassicRegisterScreen(state: State): string {
  if (overrides.register) return overrides.register
  const setting = getVrelSettings(state, 'auth')?.register_screen_name ?? ''
  const named = findNamed(registrations, setting)
  if (setting && !named)
    warnDevelopers(`auth.register_screen_name: "${setting}" is unknown. Use one of ${registrations.join(', ')}.`)
  return ext(named ?? registrations[0]!)
}

export const getRegisterScreenForApp = (state: State): string =>
  isLoginFlowEnabled() ? ext('GenericAuthScreen') : getClassicRegisterScreen(state)

/** Returns whether the app uses the configured login, either by its settings or because of `setLoginScreenForApp`. */
export const selectLoginFlowStatus = (state: State): boolean => getLoginScreenForApp(state) === ext('GenericAuthScreen')

/** Replaces the client's classic login screen until the app restarts. Expects the new screen's full id. */
export function setLoginScreenForApp(screenId: string) {
  overrides.login = screenId
}
export function setRegisterScreenForApp(screenId: string) {
  overrides.register = screenId
}
