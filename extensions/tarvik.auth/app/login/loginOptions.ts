import { platform } from '@app/device/platform'
import { getExtension } from '@app/framework'
import type { State } from '@app/resources'
import { getBuildConfig } from '@app/settings'
import { getExtensionSettings, getVrelSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'
import { warnDevelopers } from '@app/settings/warnDevelopers'

export type LoginFailed = (error: unknown, provider?: string) => void

/** The props of every sign-in button. Callbacks are passed under two names, because some buttons read one and some the other. */
export interface SocialLoginButtonProps {
  /** Called when the login has succeeded and its token is stored. */
  finishLogin?: () => void
  onLoginSuccess?: () => void
  handleLoginFailed?: LoginFailed
  onLoginFailed?: LoginFailed
  isAuthenticating?: (isBusy: boolean) => void
  setIsAuthenticating?: (isBusy: boolean) => void
  /** Style of the row around the button. */
  viewStyle?: object
  buttonStyle?: object
  buttonTextStyle?: object
  buttonIconStyle?: object
  textStyle?: object
  iconStyle?: object
  floatingIcon?: boolean
  styleName?: string
  /** If true, the button says "Register" instead of "Sign in". */
  showRegisterMessage?: boolean
  buttonTitle?: string
  providers?: OAuthProvider[]
}

export type LoginOption =
  'facebook' | 'google' | 'apple' | 'phone' | 'sms' | 'oauth' | 'otp' | 'email' | 'login' | 'register' | 'language' | 'reset'

export interface LoginSettings {
  /** The server's settings for signing in. */
  auth?: AuthSettings
  /** The login settings from the client's configuration document. */
  config: { providers?: Record<string, { enabled?: boolean } | undefined>; signupEnabled?: boolean }
}

/** Returns whether the client uses the login made of configurable screens (`configuredLogin/`) instead of a classic one. */
export const isLoginFlowEnabled = (): boolean => getBuildConfig().auth?.login_flow?.enabled === true

export const getLoginSettings = (state: State): LoginSettings => ({
  auth: getVrelSettings(state, 'auth'),
  config: getExtensionSettings(state, 'tarvik.auth'),
})

/** Returns whether this build contains the extension. An extension without exports counts as missing. */
export const isInstalled = (id: string) => Object.keys(getExtension(id) ?? {}).length > 0
const APPLE_SIGN_IN_VERSION = 13

/** Options for signing in with an account of another service. */
const socialOptions: LoginOption[] = ['facebook', 'google', 'apple', 'oauth']
const phoneOptions: LoginOption[] = ['phone', 'sms']

/** Returns whether email is the only way to sign in. If so, email login and registration are on by default. */
const isEmailOnly = (settings: LoginSettings) => ![...socialOptions, ...phoneOptions].some(option => isOffered(option, settings))

/**
 * Returns whether customers can sign in by email. Registered customers need a way to sign in again, so if there is no other one,
 * email is offered even if the client has switched it off.
 */
function isEmailOffered(settings: LoginSettings): unknown {
  const { providers, signupEnabled } = settings.config
  const { enabled } = providers?.email ?? {}
  if (enabled || !isEmailOnly(settings)) return enabled
  // The classic login has a button for codes. In the configured one, customers get a code after they have entered their address.
  const isNeeded = enabled === false && signupEnabled && (isLoginFlowEnabled() || !isOffered('otp', settings))
  if (isNeeded)
    warnDevelopers(
      'tarvik.auth: providers.email is off, but registered customers need it to sign in again, so it is treated as on.',
    )
  return isNeeded || enabled === undefined
}

const conditions: Record<LoginOption, (settings: LoginSettings) => unknown> = {
  facebook: ({ auth, config }) =>
    isInstalled('tarvik.facebook') && auth?.enable_facebook_login && config.providers?.facebook?.enabled,
  google: ({ auth }) => auth?.google_login?.[`enabled_${platform.os}`] && isInstalled('tarvik.google-signin'),
  apple: ({ auth }) => auth?.apple_login?.enabled && platform.os === 'ios' && platform.version >= APPLE_SIGN_IN_VERSION,
  phone: ({ auth }) =>
    auth?.enable_firebase_phone_auth && isInstalled('tarvik.firebase') && isInstalled('tarvik.firebase-phone-auth'),
  sms: ({ auth }) => auth?.enable_sms_login && isInstalled('tarvik.phone-auth'),
  oauth: ({ auth }) => isInstalled('tarvik.oauth') && Object.keys(auth?.oauth_providers ?? {}).length,
  otp: ({ auth }) => auth?.otpConfig?.enabled,
  email: isEmailOffered,
  // Customers who register need their password to sign in again, unless they can get a code (`otp`).
  login: settings => isOffered('email', settings) || (isOffered('register', settings) && !isOffered('otp', settings)),
  register: settings => {
    const { providers, signupEnabled } = settings.config
    const canSignInLater = providers?.email?.enabled !== false || isOffered('email', settings) || isOffered('otp', settings)
    return (signupEnabled ?? isEmailOnly(settings)) && canSignInLater
  },
  language: ({ auth }) => auth?.choose_language_before_signup,
  reset: () => isInstalled('tarvik.client-chooser'),
}

/** Returns whether the client has turned registration off. If the setting is missing, returns false. */
export const isSignupClosed = (state: State): boolean => getExtensionSettings(state, 'tarvik.auth').signupEnabled === false

/** Returns whether an option is offered by the client and supported by this build and device. */
export const isOffered = (option: LoginOption, settings: LoginSettings): boolean => Boolean(conditions[option](settings))

/** The kinds of login that a client offers. */
export interface Offer {
  email: boolean
  phone: boolean
  /** Customers can sign in with Google, Apple or a similar service. */
  social: boolean
}

export const offerOf = (settings: LoginSettings): Offer => ({
  email: isOffered('email', settings),
  phone: phoneOptions.some(option => isOffered(option, settings)),
  social: socialOptions.some(option => isOffered(option, settings)),
})

/** Returns whether at least one login method works in this build and on this device. */
export function canAnybodySignIn({ email, phone, social }: Offer, ...otherMethods: boolean[]): boolean {
  const isPossible = [email, phone, social, ...otherMethods].some(Boolean)
  if (!isPossible) warnDevelopers('Nobody can sign in: the settings turn off every way that this build and device support.')
  return isPossible
}

interface OAuthProvider {
  providerName: string
  enabled: boolean
  config: Record<string, unknown>
}

export const oauthProviders = (setting: AuthSettings['oauth_providers'] = {}): OAuthProvider[] =>
  Object.entries(setting).map(([providerName, value]) => ({
    providerName,
    enabled: value.enabled ?? false,
    config: value.config ?? {},
  }))
