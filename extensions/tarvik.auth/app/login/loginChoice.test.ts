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
  ['the usual login', {}, {}, 'LoginScreen'],
  ['the named one', named('CardLoginScreen'), {}, 'CardLoginScreen'],
  [
    'cards, where nobody has an address',
    { ...named('CardLoginScreen'), enable_firebase_phone_auth: true },
    byPhoneAlone,
    'LoginScreen',
  ],
  ['address and password, for customers alone', named('EmailLoginScreen'), closed, 'EmailLoginScreen'],
  ['address and password, which newcomers do not have', named('EmailLoginScreen'), {}, 'LoginScreen'],
  ['mailed codes', named('OTPScreen'), {}, 'OTPScreen'],
  ['mailed codes that are off', { ...named('OTPScreen'), otpConfig: { enabled: false } }, {}, 'LoginScreen'],
  ['own parts for both', parts({ type: 'email-register-button' }, { type: 'login-component' }), {}, 'CustomLoginScreen'],
  ['own parts that nobody comes back by', parts({ type: 'email-register-button' }), {}, 'LoginScreen'],
  [
    'a registration beside text messages',
    parts({ type: 'email-register-button' }, { type: 'button', action: 'firebase-phone-auth' }),
    {},
    'LoginScreen',
  ],
  ['own parts without a registration', parts({ type: 'login-component' }), {}, 'LoginScreen'],
  ['the same, where nobody registers', parts({ type: 'login-component' }), closed, 'CustomLoginScreen'],
  ['a login of the client’s own', button({ action: 'login' }), {}, 'CustomLoginScreen'],
  ['a phone number', button({ action: 'firebase-phone-auth' }), {}, 'CustomLoginScreen'],
  ['a way in that the build lacks', button({ action: 'sms-login' }), {}, 'LoginScreen'],
  ['a misspelt action', button({ action: 'logn' }), {}, 'LoginScreen'],
  [
    'a button to another own screen',
    choosing('cards', { cards: { components: [{ type: 'button', action: 'login' }] } }),
    {},
    'CustomLoginScreen',
  ],
  ['a button to an empty one', choosing('cards', { cards: {} }), {}, 'LoginScreen'],
  ['buttons to one another', choosing('cards', { cards: { components: [chooser('cards')] } }), {}, 'LoginScreen'],
])('%s', (_, auth, configuration, screen) => {
  getBuildConfig().auth = { login_flow: { enabled: false } }
  const store = startStore(phoneSignIn)
  store.setSettings({ auth })
  store.setConfiguration({ signupEnabled: true, providers: { email: { enabled: true } }, ...configuration })
  expect(getLoginScreenForApp(store.getState())).toBe(`tarvik.auth.${screen}`)
})
