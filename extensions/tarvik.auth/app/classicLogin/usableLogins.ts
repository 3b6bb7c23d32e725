import type { AnyRecord } from '@app/resources'
import type { CustomLoginSettings } from '@app/settings/server'
import { extensionButtons } from '../login/extensionButtons'
import { isOffered, type LoginSettings } from '../login/loginOptions'

/** Returns whether the client has turned this login method off. If the setting is missing, the method is on. */
const isOff = ({ enabled }: { enabled?: boolean } = {}) => enabled === false

/** The login screens that a client can choose, and whether its settings allow them. The first one is the default. */
export const namedLogins: Record<string, (settings: LoginSettings) => boolean> = {
  LoginScreen: () => true,
  CardLoginScreen: ({ config }) => !isOff(config.providers?.email),
  EmailLoginScreen: settings => !isOff(settings.config.providers?.email) && !isOffered('register', settings),
  OTPScreen: ({ auth }) => !isOff(auth?.otpConfig),
}

/** One component of a custom login screen, from the client's settings. */
type Component = AnyRecord
/** The customers who can use a component, such as the button for Google. */
interface Access {
  existingCustomers?: unknown
  newCustomers?: unknown
  /** Whether customers who have registered with an email address and a password can sign in. */
  withPassword?: unknown
}
const newAndExisting = (isPossible: unknown): Access => ({ existingCustomers: isPossible, newCustomers: isPossible })
const everybody = (isPossible: unknown): Access => ({ ...newAndExisting(isPossible), withPassword: isPossible })

/** For each button action: the customers who can use it. `login` is for new ones, too: it can lead to the registration. */
const buttons = new Map<unknown, (settings: LoginSettings) => Access>([
  ['login', () => everybody(true)],
  ['login-finish', () => ({ newCustomers: true })],
  ['firebase-phone-auth', () => newAndExisting(extensionButtons.phone())],
  ['firebase-phone-auth-new', () => ({ existingCustomers: extensionButtons.phone() })],
  ['sms-login', settings => newAndExisting(isOffered('sms', settings))],
])

/** Returns whether a button opens another of the client's login screens, and customers can sign in there. */
function opensLogin({ actions }: Component, { auth, config }: LoginSettings): boolean {
  const isLogin = (key: string) => {
    // Leaves out the opened screen. Otherwise, two screens that open each other would cause an endless loop.
    const { [key]: next, ...otherScreens } = auth?.custom_authentication_screens ?? {}
    return canSignInOn(next, { config, auth: { ...auth, custom_authentication_screens: otherScreens } })
  }
  return Array.isArray(actions) && actions.some(action => isLogin(action?.props?.customLoginScreenKey))
}

const components = new Map<unknown, (settings: LoginSettings, component: Component) => Access>([
  ['apple-login', settings => newAndExisting(isOffered('apple', settings))],
  ['facebook-login', settings => newAndExisting(isOffered('facebook', settings))],
  ['google-sign-in', settings => newAndExisting(isOffered('google', settings))],
  ['email-register-button', settings => ({ newCustomers: isOffered('register', settings) })],
  [
    'login-component',
    settings => ({ existingCustomers: isOffered('login', settings), withPassword: isOffered('login', settings) }),
  ],
  ['button', (settings, button) => buttons.get(button.action)?.(settings) ?? everybody(opensLogin(button, settings))],
])

/** Returns for each component whether new or existing customers can sign in with it. Ignores links (components with a `url`). */
const accessThrough = ({ components: listed = [] }: CustomLoginSettings = {}, settings: LoginSettings): Access[] =>
  listed.flatMap(component => (component.url ? [] : (components.get(component.type)?.(settings, component) ?? [])))

/** Returns whether customers can sign in or register on this screen. */
export const canSignInOn = (screen: CustomLoginSettings | undefined, settings: LoginSettings): boolean =>
  accessThrough(screen, settings).some(({ existingCustomers, newCustomers }) => existingCustomers || newCustomers)

/** Returns whether customers can sign in on this screen. If registration is allowed, they must also be able to register. */
export function isCustomLoginUsable(screen: CustomLoginSettings, settings: LoginSettings): boolean {
  const access = accessThrough(screen, settings)
  const isUsableFor = (who: keyof Access) => access.some(component => component[who])
  const registersByEmail = screen.components?.some(({ type }) => type === 'email-register-button')
  if (!isOffered('register', settings)) return isUsableFor('existingCustomers')
  return isUsableFor('newCustomers') && isUsableFor(registersByEmail ? 'withPassword' : 'existingCustomers')
}
