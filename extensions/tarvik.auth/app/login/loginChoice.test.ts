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
  ['uses the default login', {}, {}, 'LoginScreen'],
  ['uses the login from the settings', named('CardLoginScreen'), {}, 'CardLoginScreen'],
  [
    "replaces the card login if customers can't sign in by e-mail",
    { ...named('CardLoginScreen'), enable_firebase_phone_auth: true },
    byPhoneAlone,
    'LoginScreen',
  ],
  ['uses the login by e-mail if registration is off', named('EmailLoginScreen'), closed, 'EmailLoginScreen'],
  ['replaces the login by e-mail if customers can register', named('EmailLoginScreen'), {}, 'LoginScreen'],
  ['uses the login by mailed codes', named('OTPScreen'), {}, 'OTPScreen'],
  [
    'replaces the login by mailed codes if these are off',
    { ...named('OTPScreen'), otpConfig: { enabled: false } },
    {},
    'LoginScreen',
  ],
  [
    'uses a custom login that works for new and returning customers',
    parts({ type: 'email-register-button' }, { type: 'login-component' }),
    {},
    'CustomLoginScreen',
  ],
  ['replaces a custom login that only registers customers', parts({ type: 'email-register-button' }), {}, 'LoginScreen'],
  [
    'replaces a custom login where customers register by e-mail, but can sign in only by phone',
    parts({ type: 'email-register-button' }, { type: 'button', action: 'firebase-phone-auth' }),
    {},
    'LoginScreen',
  ],
  ['replaces a custom login without a registration', parts({ type: 'login-component' }), {}, 'LoginScreen'],
  [
    'uses a custom login without a registration if registration is off',
    parts({ type: 'login-component' }),
    closed,
    'CustomLoginScreen',
  ],
  ["uses a custom login through the client's own customer database", button({ action: 'login' }), {}, 'CustomLoginScreen'],
  ['uses a custom login by phone number', button({ action: 'firebase-phone-auth' }), {}, 'CustomLoginScreen'],
  ['replaces a custom login if the build lacks its only login method', button({ action: 'sms-login' }), {}, 'LoginScreen'],
  ['replaces a custom login whose button has a misspelt action', button({ action: 'logn' }), {}, 'LoginScreen'],
  [
    'uses a custom login whose button opens another login screen',
    choosing('cards', { cards: { components: [{ type: 'button', action: 'login' }] } }),
    {},
    'CustomLoginScreen',
  ],
  ['replaces a custom login whose button opens an empty screen', choosing('cards', { cards: {} }), {}, 'LoginScreen'],
  [
    'replaces a custom login whose screens only lead to each other',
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
