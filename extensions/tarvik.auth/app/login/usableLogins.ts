import { getExtension } from '@app/framework'
import { type AnyRecord, entry } from '@app/resources'
import type { AuthSettings } from '@app/settings/server'
import { isOffered, type LoginOption, type LoginSettings } from './loginOptions'

/** A screen shows what the client has put on it unless he also says that it is off. */
const isOff = ({ enabled }: { enabled?: boolean } = {}) => enabled === false

/**
 * The screens that a client may name in his settings, and whether they let everybody in who may come in: customers with an account,
 * and newcomers where there is a registration. The first is the usual one, which has all ways in.
 */
export const namedLogins: Record<string, (settings: LoginSettings) => boolean> = {
  LoginScreen: () => true,
  CardLoginScreen: ({ config }) => !isOff(config.providers?.email),
  EmailLoginScreen: settings => !isOff(settings.config.providers?.email) && !isOffered('register', settings),
  OTPScreen: ({ auth }) => !isOff(auth?.otpConfig),
}

type Entry = AnyRecord
interface WaysIn {
  customers?: LoginOption | boolean
  newcomers?: LoginOption | boolean
}
const both = (way: LoginOption | boolean): WaysIn => ({ customers: way, newcomers: way })

const hasPhoneSignIn = () => Boolean(getExtension<AnyRecord>('tarvik.firebase-phone-auth')?.FirebasePhoneAuthButton)

/** By their actions. What the client's own customer system answers may lead newcomers on. */
const buttons = new Map<unknown, () => WaysIn>([
  ['login', () => both(true)],
  ['login-finish', () => ({ newcomers: true })],
  ['firebase-phone-auth', () => both(hasPhoneSignIn())],
  ['firebase-phone-auth-new', () => ({ customers: hasPhoneSignIn() })],
  ['sms-login', () => both('sms')],
])

/** Another button may choose one of the client's other screens. */
const choosesScreen = ({ actions }: Entry, { custom_authentication_screens: screens }: AuthSettings) =>
  Array.isArray(actions) && actions.some(action => entry(screens, action?.props?.customLoginScreenKey))

const parts = new Map<unknown, (part: Entry, auth: AuthSettings) => WaysIn>([
  ['apple-login', () => both('apple')],
  ['facebook-login', () => both('facebook')],
  ['google-sign-in', () => both('google')],
  ['email-register-button', () => ({ newcomers: 'register' })],
  ['login-component', () => ({ customers: 'email' })],
  ['button', (part, auth) => buttons.get(part.action)?.() ?? both(choosesScreen(part, auth))],
])

/** The same for a login that the client has put together. Not every device has each of its parts. */
export function isOwnLoginUsable(components: Entry[], settings: LoginSettings): boolean {
  const ways = components.map(part => parts.get(part.type)?.(part, settings.auth ?? {}) ?? {})
  const isOpen = (way: LoginOption | boolean = false) => (typeof way === 'string' ? isOffered(way, settings) : way)
  const letIn = (who: keyof WaysIn) => ways.some(way => isOpen(way[who]))
  return letIn('customers') && (letIn('newcomers') || !isOffered('register', settings))
}
