import { isOffered, type LoginOption, oauthProviders } from './loginOptions'

jest.mock('@app/device/platform', () => ({ platform: { os: 'android', version: 34 } }))

let mockInstalled: Record<string, object> = {}
jest.mock('@app/framework', () => ({
  ...jest.requireActual('@app/framework'),
  getExtension: (id: string) => mockInstalled[id],
}))

test.each<[LoginOption, object, object, string[], boolean]>([
  ['facebook', { enable_facebook_login: true }, { providers: { facebook: { enabled: true } } }, ['tarvik.facebook'], true],
  ['facebook', { enable_facebook_login: true }, {}, ['tarvik.facebook'], false],
  ['facebook', { enable_facebook_login: true }, { providers: { facebook: { enabled: true } } }, [], false],
  ['google', { google_login: { enabled_android: true } }, {}, ['tarvik.google-signin'], true],
  ['google', { google_login: { enabled_ios: true } }, {}, ['tarvik.google-signin'], false],
  ['apple', { apple_login: { enabled: true } }, {}, [], false],
  ['phone', { enable_firebase_phone_auth: true }, {}, ['tarvik.firebase'], false],
  ['email', {}, { providers: { email: { enabled: true } } }, [], true],
  ['email', {}, { providers: { email: { enabled: false } } }, [], false],
  // If the settings don't mention e-mail, it is on only if there is no other way to sign in.
  ['email', {}, {}, [], true],
  ['email', { google_login: { enabled_android: true } }, {}, ['tarvik.google-signin'], false],
  // Registered customers need a way to sign in again, so e-mail is offered although it is switched off.
  ['email', {}, { signupEnabled: true, providers: { email: { enabled: false } } }, [], true],
  ['email', { otpConfig: { enabled: true } }, { signupEnabled: true, providers: { email: { enabled: false } } }, [], false],
  [
    'register',
    { google_login: { enabled_android: true } },
    { signupEnabled: true, providers: { email: { enabled: false } } },
    ['tarvik.google-signin'],
    false,
  ],
  ['register', { google_login: { enabled_android: true } }, { signupEnabled: true }, ['tarvik.google-signin'], true],
  ['login', { google_login: { enabled_android: true } }, { signupEnabled: true }, ['tarvik.google-signin'], true],
  ['login', { google_login: { enabled_android: true } }, {}, ['tarvik.google-signin'], false],
  ['register', {}, {}, [], true],
  ['register', {}, { signupEnabled: false }, [], false],
])(
  'the option "%s" with the settings %j and %j and the extensions %j is offered: %s',
  (option, auth, config, extensions, isShown) => {
    mockInstalled = Object.fromEntries(extensions.map(id => [id, { Button: () => null }]))
    expect(isOffered(option, { auth, config })).toBe(isShown)
  },
)

test('a login provider whose settings are empty is off', () => {
  expect(oauthProviders({ bank: {} })).toEqual([{ providerName: 'bank', enabled: false, config: {} }])
})
