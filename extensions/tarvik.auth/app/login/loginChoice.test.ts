import { phoneSignIn as service } from '@app/device/sign-in-phone'
import { getBuildConfig } from '@app/settings'
import { startStore } from '../../test/startStore'
import { getLoginScreenForApp } from './loginChoice'

const phoneSignIn = {
  'tarvik.firebase': { name: 'firebase' },
  'tarvik.firebase-phone-auth': { FirebasePhoneAuthButton: () => null },
}
const parts = (...components: object[]) => ({ custom_authentication_screen: { components } })
const button = (more: object) => parts({ type: 'button', text: 'Go on', ...more })
const chooser = (customLoginScreenKey: string) => ({
  type: 'button',
  actions: [{ type: 'persist-custom-login-screen', props: { customLoginScreenKey } }],
})
const choosing = (key: string, custom_authentication_screens: object) => ({
  ...parts(chooser(key)),
  custom_authentication_screens,
})
const named = (login_screen_name: string) => ({ login_screen_name })
const closed = { signupEnabled: false }
const byPhoneAlone = { providers: { email: { enabled: false } } }

test.each<[string, object, object, string]>([
  ['the default login opens if the client has chosen none', {}, {}, 'LoginScreen'],
  ['the card login opens if the client has chosen it', named('CardLoginScreen'), {}, 'CardLoginScreen'],
  [
    'the default login replaces the card login if the login by email is off',
    { ...named('CardLoginScreen'), enable_firebase_phone_auth: true },
    byPhoneAlone,
    'LoginScreen',
  ],
  [
    'the login by email opens if the client has chosen it and turned registration off',
    named('EmailLoginScreen'),
    closed,
    'EmailLoginScreen',
  ],
  ['the default login replaces the login by email if customers can register', named('EmailLoginScreen'), {}, 'LoginScreen'],
  ['the login by mailed codes opens if the client has chosen it', named('OTPScreen'), {}, 'OTPScreen'],
  [
    'the default login opens instead of the login by mailed codes if the client has turned codes off',
    { ...named('OTPScreen'), otpConfig: { enabled: false } },
    {},
    'LoginScreen',
  ],
  [
    'a custom login opens if new and returning customers can use it',
    parts({ type: 'email-register-button' }, { type: 'login-component' }),
    {},
    'CustomLoginScreen',
  ],
  [
    'the default login replaces a custom login that offers only registration',
    parts({ type: 'email-register-button' }),
    {},
    'LoginScreen',
  ],
  [
    "the default login replaces a custom login where newly registered customers couldn't sign in",
    parts({ type: 'email-register-button' }, { type: 'button', action: 'firebase-phone-auth' }),
    {},
    'LoginScreen',
  ],
  [
    'the default login opens instead of a custom one without a registration',
    parts({ type: 'login-component' }),
    {},
    'LoginScreen',
  ],
  [
    'a custom login needs no registration if the client has turned registration off',
    parts({ type: 'login-component' }),
    closed,
    'CustomLoginScreen',
  ],
  ["a custom login that uses the client's own customer database opens", button({ action: 'login' }), {}, 'CustomLoginScreen'],
  ['a custom login by phone number opens', button({ action: 'firebase-phone-auth' }), {}, 'CustomLoginScreen'],
  [
    "the default login replaces a custom login that the build doesn't support",
    button({ action: 'sms-login' }),
    {},
    'LoginScreen',
  ],
  ['the default login replaces a custom login with a misspelt button action', button({ action: 'logn' }), {}, 'LoginScreen'],
  [
    'the login button of a custom login can be on a later screen',
    choosing('cards', { cards: { components: [{ type: 'button', action: 'login' }] } }),
    {},
    'CustomLoginScreen',
  ],
  [
    'the default login opens instead of a custom one whose button leads to an empty screen',
    choosing('cards', { cards: {} }),
    {},
    'LoginScreen',
  ],
  [
    'the default login replaces a custom login whose screens are a dead end',
    choosing('cards', { cards: { components: [chooser('cards')] } }),
    {},
    'LoginScreen',
  ],
])('%s', (_, auth, configuration, screen) => {
  getBuildConfig().auth = { login_flow: { enabled: false } }
  const store = startStore(phoneSignIn)
  store.setSettings({ auth })
  store.setConfiguration({ signupEnabled: true, providers: { email: { enabled: true } }, ...configuration })
  expect(getLoginScreenForApp(store.getState())).toBe(`tarvik.auth.${screen}`)
})

test('the default login replaces a custom login by phone number where no text messages can be sent, such as in browsers', () => {
  jest.replaceProperty(service, 'isAvailable', false)
  const store = startStore(phoneSignIn)
  store.setSettings({ auth: button({ action: 'firebase-phone-auth' }) })
  store.setConfiguration({ signupEnabled: true, providers: { email: { enabled: true } } })
  expect(getLoginScreenForApp(store.getState())).toBe('tarvik.auth.LoginScreen')
})
