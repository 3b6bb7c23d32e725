import { getExtension } from '@app/framework'
import type { AnyRecord } from '@app/resources'
import type { CustomLoginSettings } from '@app/settings/server'
import { isOffered, type LoginSettings } from '../login/loginOptions'

/** Returns whether the client has switched a way to sign in off. If the setting is missing, it is on. */
const isOff = ({ enabled }: { enabled?: boolean } = {}) => enabled === false

/**
 * The login screens that a client may name in the settings. Each function returns whether the screen serves everybody: customers
 * with an account, and also new ones if they can register. The first screen is the default. It has all ways to sign in.
 */
export const namedLogins: Record<string, (settings: LoginSettings) => boolean> = {
  LoginScreen: () => true,
  CardLoginScreen: ({ config }) => !isOff(config.providers?.email),
  EmailLoginScreen: settings => !isOff(settings.config.providers?.email) && !isOffered('register', settings),
  OTPScreen: ({ auth }) => !isOff(auth?.otpConfig),
}

/** One component of a login that the client has assembled. */
type Part = AnyRecord
interface WaysIn {
  customers?: unknown
  newcomers?: unknown
  /** For returning customers who registered with an e-mail address and a password. */
  registered?: unknown
}
const both = (way: unknown): WaysIn => ({ customers: way, newcomers: way })
const all = (way: unknown): WaysIn => ({ ...both(way), registered: way })

const hasPhoneSignIn = () => getExtension<AnyRecord>('tarvik.firebase-phone-auth')?.FirebasePhoneAuthButton

/**
 * The kinds of customers that a button serves, by its action. For new ones, `login` can lead to a further screen of the client's.
 */
const buttons = new Map<unknown, (settings: LoginSettings) => WaysIn>([
  ['login', () => all(true)],
  ['login-finish', () => ({ newcomers: true })],
  ['firebase-phone-auth', () => both(hasPhoneSignIn())],
  ['firebase-phone-auth-new', () => ({ customers: hasPhoneSignIn() })],
  ['sms-login', settings => both(isOffered('sms', settings))],
])

/** Buttons with any other action may open one of the client's other screens. Returns whether customers can sign in there. */
function choosesWayIn({ actions }: Part, { auth, config }: LoginSettings): boolean {
  const isWayIn = (key: string) => {
    // Leaves out this screen, so that two screens that only lead to each other don't count.
    const { [key]: next, ...others } = auth?.custom_authentication_screens ?? {}
    return canSignInOn(next, { config, auth: { ...auth, custom_authentication_screens: others } })
  }
  return Array.isArray(actions) && actions.some(action => isWayIn(action?.props?.customLoginScreenKey))
}

const parts = new Map<unknown, (settings: LoginSettings, part: Part) => WaysIn>([
  ['apple-login', settings => both(isOffered('apple', settings))],
  ['facebook-login', settings => both(isOffered('facebook', settings))],
  ['google-sign-in', settings => both(isOffered('google', settings))],
  ['email-register-button', settings => ({ newcomers: isOffered('register', settings) })],
  ['login-component', settings => ({ customers: isOffered('login', settings), registered: isOffered('login', settings) })],
  ['button', (settings, part) => buttons.get(part.action)?.(settings) ?? all(choosesWayIn(part, settings))],
])

/** Lists the ways to sign in that a screen offers on this device. A part with a `url` only opens that address. */
const waysInto = ({ components = [] }: CustomLoginSettings = {}, settings: LoginSettings): WaysIn[] =>
  components.flatMap(part => (part.url ? [] : (parts.get(part.type)?.(settings, part) ?? [])))

/** Returns whether customers can sign in or register on this screen. */
export const canSignInOn = (screen: CustomLoginSettings | undefined, settings: LoginSettings): boolean =>
  waysInto(screen, settings).some(({ customers, newcomers }) => customers || newcomers)

/**
 * Returns whether both new and returning customers can get in through the client's first screen, and new ones also return later.
 */
export function isCustomLoginUsable(screen: CustomLoginSettings, settings: LoginSettings): boolean {
  const ways = waysInto(screen, settings)
  const letsIn = (who: keyof WaysIn) => ways.some(way => way[who])
  const registers = screen.components?.some(({ type }) => type === 'email-register-button')
  if (!isOffered('register', settings)) return letsIn('customers')
  return letsIn('newcomers') && letsIn(registers ? 'registered' : 'customers')
}
