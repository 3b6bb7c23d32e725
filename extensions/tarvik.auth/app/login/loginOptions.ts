import { platform } from '@app/device/platform'
import { getExtension } from '@app/framework'
import type { State } from '@app/resources'
import { getExtensionSettings } from '@app/settings/selectors'
import type { AuthSettings } from '@app/settings/server'

export type LoginFailed = (error: unknown, provider?: string) => void

/** What every sign-in button is given. Some read the one name of a callback and some the other, so callers pass both. */
export interface SocialLoginButtonProps {
  /** The login succeeded and its token is stored. */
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
  /** The label invites to register instead of signing in. */
  showRegisterMessage?: boolean
  buttonTitle?: string
  providers?: OAuthProvider[]
}

export type LoginOption =
  'facebook' | 'google' | 'apple' | 'phone' | 'sms' | 'oauth' | 'otp' | 'email' | 'register' | 'language' | 'reset'

interface LoginSettings {
  /** The server's settings for signing in. */
  auth?: AuthSettings
  /** Those of the app's configuration. */
  config: { providers?: Record<string, { enabled?: boolean } | undefined>; signupEnabled?: boolean }
}

/** An extension that this build holds, and that has something to offer. */
export const isInstalled = (id: string) => Object.keys(getExtension(id) ?? {}).length > 0
const APPLE_SIGN_IN_VERSION = 13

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
  email: ({ config }) => config.providers?.email?.enabled,
  register: ({ config }) => config.signupEnabled,
  language: ({ auth }) => auth?.choose_language_before_signup,
  reset: () => isInstalled('tarvik.client-chooser'),
}

/** Customers sign in, and nobody registers: only where the client says so, in either design of the login. */
export const isSignupClosed = (state: State): boolean => getExtensionSettings(state, 'tarvik.auth').signupEnabled === false

/** Whether this client's customers may sign in this way, on this device. */
export const isOffered = (option: LoginOption, settings: LoginSettings): boolean => Boolean(conditions[option](settings))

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
