import { getExtension } from '@app/framework'
import type { AnyRecord } from '@app/resources'
import type { CustomLoginSettings } from '@app/settings/server'
import { isOffered, type LoginSettings } from '../login/loginOptions'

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

/** One part of a login that the client has put together. */
type Part = AnyRecord
interface WaysIn {
  customers?: unknown
  newcomers?: unknown
  /** Who has registered with an address and a password comes back by it. */
  registered?: unknown
}
const both = (way: unknown): WaysIn => ({ customers: way, newcomers: way })
const all = (way: unknown): WaysIn => ({ ...both(way), registered: way })

const hasPhoneSignIn = () => getExtension<AnyRecord>('tarvik.firebase-phone-auth')?.FirebasePhoneAuthButton

/** By their actions. What the client's own customer system answers may lead newcomers on. */
const buttons = new Map<unknown, (settings: LoginSettings) => WaysIn>([
  ['login', () => all(true)],
  ['login-finish', () => ({ newcomers: true })],
  ['firebase-phone-auth', () => both(hasPhoneSignIn())],
  ['firebase-phone-auth-new', () => ({ customers: hasPhoneSignIn() })],
  ['sms-login', settings => both(isOffered('sms', settings))],
])

/** Any other button may choose one of the client's other screens. */
function choosesWayIn({ actions }: Part, { auth, config }: LoginSettings): boolean {
  const isWayIn = (key: string) => {
    // Screens that lead to one another lead nowhere.
    const { [key]: next, ...others } = auth?.custom_authentication_screens ?? {}
    return hasWayIn(next, { config, auth: { ...auth, custom_authentication_screens: others } })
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

/** Not every device has each of the parts. One with an address of its own opens that and nothing else. */
const waysInto = ({ components = [] }: CustomLoginSettings = {}, settings: LoginSettings): WaysIn[] =>
  components.flatMap(part => (part.url ? [] : (parts.get(part.type)?.(settings, part) ?? [])))

/** For screens that somebody has chosen, as a newcomer or as a customer. */
export const hasWayIn = (screen: CustomLoginSettings | undefined, settings: LoginSettings): boolean =>
  waysInto(screen, settings).some(({ customers, newcomers }) => customers || newcomers)

/** For the first one, which has to let everybody in, and back. */
export function isOwnLoginUsable(screen: CustomLoginSettings, settings: LoginSettings): boolean {
  const ways = waysInto(screen, settings)
  const letsIn = (who: keyof WaysIn) => ways.some(way => way[who])
  const registers = screen.components?.some(({ type }) => type === 'email-register-button')
  if (!isOffered('register', settings)) return letsIn('customers')
  return letsIn('newcomers') && letsIn(registers ? 'registered' : 'customers')
}
