import { getExtension } from '@app/framework'
import type { State } from '@app/resources'
import { getBuildConfig } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import { tellDevelopers } from '@app/settings/tellDevelopers'
import type { ProfilingSettings } from 'brivola.application/app/customer/types'
import { addressFields } from '../fields/profileFields'
import { ext } from '../names'
import { isProfilingEnabled } from '../profile/progressiveProfiling'
import { getLoginSettings, isOffered, type LoginOption } from './loginOptions'

/** Whether customers sign in through the configurable login flow instead of the classic screens. */
export const isLoginFlowEnabled = (): boolean => getBuildConfig().auth?.login_flow?.enabled === true

export interface PhoneSignIn {
  /** No code is needed. */
  isVerified?: boolean
  error?: boolean
  errorTitle?: string
  errorMessage?: string
  authenticate?: ((code?: string) => Promise<PhoneSignIn>) | null
}
type AuthenticateWithPhone = (phoneNumber: string, options?: { isLoginOnly?: boolean }) => Promise<PhoneSignIn>

function phoneSignInOf(extensionId: string, missing: string): AuthenticateWithPhone | undefined {
  const found = getExtension<{ authenticateWithPhone?: AuthenticateWithPhone }>(extensionId)?.authenticateWithPhone
  if (!found) console.error(missing)
  return found
}

/** How customers sign in by phone, if the client wants that and the build can do it. */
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

/** In their order; those without a number come last. */
export const getAllRegistrationScreens = (configuration: Record<string, unknown> = {}): string[] => {
  const keys = Object.keys(configuration).filter(key => key.includes(REGISTRATION))
  const numbered = keys.filter(key => !Number.isNaN(stepNumber(key)))
  const others = keys.filter(key => Number.isNaN(stepNumber(key)))
  return [...numbered.sort((a, b) => stepNumber(a) - stepNumber(b)), ...others.sort()]
}

const isEverAsked = (settings: ProfilingSettings = {}) =>
  Boolean(settings.required || settings.required_conditions?.length || isProfilingEnabled(settings))

/** Whether the registration has to ask for any part of the address, if only of some customers. */
export const hasAddressFields = (attributes: Record<string, ProfilingSettings | undefined> = {}): boolean =>
  addressFields.some(name => isEverAsked(attributes[name]))

/** The screens that this run of the app was told to take. */
const overrides = { login: '', register: '' }

/** What a client may name in his settings. The first of each is the usual one. */
const choices = {
  login: ['LoginScreen', 'CardLoginScreen', 'EmailLoginScreen', 'OTPScreen'],
  register: ['RegisterScreen', 'GroupedRegisterScreen'],
}

/** Other settings name screens by their whole id, and so may these. One that isn't there would let nobody in. */
function screenFor(kind: keyof typeof choices, setting = ''): string {
  if (isLoginFlowEnabled()) return ext('GenericAuthScreen')
  const names = choices[kind]
  const found = names.find(name => name === setting || ext(name) === setting)
  if (setting && !found) tellDevelopers(`auth.${kind}_screen_name: "${setting}" is none of ${names.join(', ')}.`)
  return overrides[kind] || ext(found ?? names[0])
}

/** What leads on from a login that the client has put together, by the types of its entries. Not every device has each of them. */
const waysOn = new Map<unknown, LoginOption>([
  ['apple-login', 'apple'],
  ['facebook-login', 'facebook'],
  ['google-sign-in', 'google'],
  ['email-register-button', 'register'],
  ['login-component', 'email'],
])
const leadsOn = (type: unknown, state: State): boolean =>
  type === 'button' || (waysOn.has(type) && isOffered(waysOn.get(type)!, getLoginSettings(state)))

export function getLoginScreenForApp(state: State): string {
  const { custom_authentication_screen: own, login_screen_name: name } = getVrelSettings(state, 'auth') ?? {}
  const { components = [] } = own ?? {}
  if (isLoginFlowEnabled() || overrides.login || !components.length) return screenFor('login', name)
  if (components.some(({ type }) => leadsOn(type, state))) return ext('CustomLoginScreen')
  tellDevelopers('auth.custom_authentication_screen: nobody can sign in with what it holds.')
  return screenFor('login', name)
}
export const getRegisterScreenForApp = (state: State): string =>
  screenFor('register', getVrelSettings(state, 'auth')?.register_screen_name)

/** Whether customers sign in through the configurable flow, whose screens lie over the app. */
export const selectLoginFlowStatus = (state: State): boolean => getLoginScreenForApp(state) === ext('GenericAuthScreen')

/** Takes the full id of a screen. */
export function setLoginScreenForApp(screenId: string) {
  overrides.login = screenId
}
export function setRegisterScreenForApp(screenId: string) {
  overrides.register = screenId
}
