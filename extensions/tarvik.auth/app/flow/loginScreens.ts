import { ext } from '../names'
import { getVrelSettings } from '../state/selectors'
import { isLoginFlowEnabled } from './loginFlow'

/** The screens that this run of the app was told to take. */
const overrides = { login: '', register: '' }

function screenFor(state: any, kind: keyof typeof overrides, setting: string, standard: string): string {
  if (isLoginFlowEnabled()) return ext('GenericAuthScreen')
  return overrides[kind] || ext(getVrelSettings(state, 'auth')?.[setting] || standard)
}

export const getLoginScreenForApp = (state: any): string => screenFor(state, 'login', 'login_screen_name', 'LoginScreen')
export const getRegisterScreenForApp = (state: any): string =>
  screenFor(state, 'register', 'register_screen_name', 'RegisterScreen')

/** Takes the full id of a screen. */
export function setLoginScreenForApp(screenId: string) {
  overrides.login = screenId
}
export function setRegisterScreenForApp(screenId: string) {
  overrides.register = screenId
}
