import { getExtension } from '@app/framework'
import type { State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import type { ProfilingSettings } from 'brivola.application/app/customer/types'
import { isCustomLoginUsable, namedLogins } from '../classicLogin/usableLogins'
import { addressFields } from '../fields/profileFields'
import { ext } from '../names'
import { isProfilingEnabled } from '../profile/progressiveProfiling'
import type { Consent } from '../terms/consent'
import { getLoginSettings, isLoginFlowEnabled } from './loginOptions'

export interface PhoneSignIn {
  /** True if the phone has verified the number itself, so no code is needed. */
  isVerified?: boolean
  error?: boolean
  errorTitle?: string
  errorMessage?: string
  authenticate?: ((code?: string) => Promise<PhoneSignIn>) | null
}
export interface PhoneSignInOptions extends Consent {
  isLoginOnly?: boolean
}
type AuthenticateWithPhone = (phoneNumber: string, options?: PhoneSignInOptions) => Promise<PhoneSignIn>

function phoneSignInOf(extensionId: string, missing: string): AuthenticateWithPhone | undefined {
  const found = getExtension<{ authenticateWithPhone?: AuthenticateWithPhone }>(extensionId)?.authenticateWithPhone
  if (!found) console.error(missing)
  return found
}

/** Returns the function that signs in by phone, if the client offers that and this build supports it. */
export function getPhoneAuthHandler({ firebase, internal }: { firebase?: boolean; internal?: boolean }) {
  if (firebase) {
    return phoneSignInOf(
      'tarvik.firebase-phone-auth',
      'Firebase phone auth is enabled but firebase-phone-auth extension is not installed!',
    )
  }
  if (!internal) return undefined
  return phoneSignInOf('tarvik.phone-auth', 'Internal SMS phone auth is enabled but phone-auth extension is not installed!')
}

const REGISTRATION = 'register_screen_'
const stepNumber = (key: string) => Number.parseInt(key.split(REGISTRATION)[1]!, 10)

/** Returns the steps of the registration, sorted by number. Those without a number come last. */
export const getAllRegistrationScreens = (configuration: Record<string, unknown> = {}): string[] => {
  const keys = Object.keys(configuration).filter(key => key.includes(REGISTRATION))
  const numbered = keys.filter(key => !Number.isNaN(stepNumber(key)))
  const others = keys.filter(key => Number.isNaN(stepNumber(key)))
  return [...numbered.sort((a, b) => stepNumber(a) - stepNumber(b)), ...others.sort()]
}

/** Returns whether the client asks some or all customers for a field, in the registration or later. */
export const isEverAsked = (settings: ProfilingSettings = {}) =>
  Boolean(settings.required || settings.required_conditions?.length || isProfilingEnabled(settings))

/** Returns whether the registration asks some or all customers for a part of their address. */
export const hasAddressFields = (attributes: Record<string, ProfilingSettings | undefined> = {}): boolean =>
  addressFields.some(name => isEverAsked(attributes[name]))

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
