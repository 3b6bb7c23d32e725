import { getBuildConfig } from '@app/settings'
import { isOffered, type LoginOption, oauthProviders } from './loginOptions'

jest.mock('@app/device/platform', () => ({ platform: { os: 'android', version: 34 } }))

let mockInstalled: Record<string, object> = {}
jest.mock('@app/framework', () => ({
  ...jest.requireActual('@app/framework'),
  getExtension: (id: string) => mockInstalled[id],
}))

test.each<[string, LoginOption, object, object, string[], boolean]>([
  [
    "customers can sign in with Facebook if both the server's settings and the configuration allow it",
    'facebook',
    { enable_facebook_login: true },
    { providers: { facebook: { enabled: true } } },
    ['tarvik.facebook'],
    true,
  ],
  [
    "customers can't sign in with Facebook if the configuration doesn't allow Facebook",
    'facebook',
    { enable_facebook_login: true },
    {},
    ['tarvik.facebook'],
    false,
  ],
  [
    "customers can't sign in with Facebook if the build doesn't support it",
    'facebook',
    { enable_facebook_login: true },
    { providers: { facebook: { enabled: true } } },
    [],
    false,
  ],
  [
    'customers can sign in with Google if it is on for their platform',
    'google',
    { google_login: { enabled_android: true } },
    {},
    ['tarvik.google-signin'],
    true,
  ],
  [
    "customers can't sign in with Google on Android if only the iOS setting is on",
    'google',
    { google_login: { enabled_ios: true } },
    {},
    ['tarvik.google-signin'],
    false,
  ],
  ["customers can't sign in with Apple on Android", 'apple', { apple_login: { enabled: true } }, {}, [], false],
  [
    "customers can't sign in by phone if the build lacks an extension for it",
    'phone',
    { enable_firebase_phone_auth: true },
    {},
    ['tarvik.firebase'],
    false,
  ],
  [
    'customers can sign in by email if the client has turned it on',
    'email',
    {},
    { providers: { email: { enabled: true } } },
    [],
    true,
  ],
  [
    "customers can't sign in by email if the client has turned it off",
    'email',
    {},
    { providers: { email: { enabled: false } } },
    [],
    false,
  ],
  ['by default, customers can sign in by email if there is no other way', 'email', {}, {}, [], true],
  [
    'the login by email is off by default if customers can use Google',
    'email',
    { google_login: { enabled_android: true } },
    {},
    ['tarvik.google-signin'],
    false,
  ],
  [
    'the login by email stays on if registered customers have no other login',
    'email',
    {},
    { signupEnabled: true, providers: { email: { enabled: false } } },
    [],
    true,
  ],
  [
    "customers can't register if Google is the only way to sign in",
    'register',
    { google_login: { enabled_android: true } },
    { signupEnabled: true, providers: { email: { enabled: false } } },
    ['tarvik.google-signin'],
    false,
  ],
  [
    'customers can register if the client allows it, even if they can also use Google',
    'register',
    { google_login: { enabled_android: true } },
    { signupEnabled: true },
    ['tarvik.google-signin'],
    true,
  ],
  [
    'customers who can register can also sign in with a password',
    'login',
    { google_login: { enabled_android: true } },
    { signupEnabled: true },
    ['tarvik.google-signin'],
    true,
  ],
  [
    "customers can't sign in with a password if the client offers only Google",
    'login',
    { google_login: { enabled_android: true } },
    {},
    ['tarvik.google-signin'],
    false,
  ],
  ['by default, customers can register if email is the only way to sign in', 'register', {}, {}, [], true],
  ["customers can't register if the client has turned registration off", 'register', {}, { signupEnabled: false }, [], false],
])('%s', (_, option, auth, config, extensions, isShown) => {
  mockInstalled = Object.fromEntries(extensions.map(id => [id, { Button: () => null }]))
  expect(isOffered(option, { auth, config })).toBe(isShown)
})

test.each([
  ['in the classic login, clients can turn off the login by email if customers can get a code by email', false],
  ['in the configured login, customers can only get a code if they can enter their email address', true],
])('%s', (_, isConfigured) => {
  getBuildConfig().auth = { login_flow: { enabled: isConfigured } }
  const config = { signupEnabled: true, providers: { email: { enabled: false } } }
  expect(isOffered('email', { auth: { otpConfig: { enabled: true } }, config })).toBe(isConfigured)
})

test('a login provider without settings is off', () => {
  expect(oauthProviders({ bank: {} })).toEqual([{ providerName: 'bank', enabled: false, config: {} }])
})
