import { googleSignIn } from '@app/device/sign-in-google'
import { readJson } from '@app/resources'
import { readAppSettings } from './app'
import { readShortcut } from './configuration'
import { readServerGroup } from './server'
import { readThemeVariables } from './theme'

test('settings that are null or have the wrong type count as missing, even inside other settings', () => {
  const answer = {
    terms_file: null,
    privacy_policy_file: '',
    current_tos_version: 'two',
    maximum_allowed_age: Number.NaN,
    require_email_verification: 'false',
    apple_login: [],
    otpConfig: { enabled: null },
    user_required_shortcuts: ['1', null, 2],
    oauth_providers: { club: { enabled: true }, broken: null, constructor: 7 },
    attributes: {
      name: {
        required: false,
        validators: null,
        required_conditions: [{ key: 'user.gender', allowed_values: ['f'] }, { key: 'x' }],
      },
    },
    unknown_to_this_app: true,
  }
  expect(readServerGroup('auth', answer)).toEqual({
    privacy_policy_file: '',
    otpConfig: {},
    user_required_shortcuts: ['1'],
    oauth_providers: { club: { enabled: true } },
    attributes: { name: { required: false, required_conditions: [{ key: 'user.gender', allowed_values: ['f'] }] } },
  })
})

test('texts such as "20" are read as numbers, but not for the minimum app version', () => {
  expect(readServerGroup('friend-invites', { inviter_accept_points: '20', invitee_accept_points: ' ' })).toEqual({
    inviter_accept_points: 20,
  })
  expect(readServerGroup('application', { required_version: { android: '99' } })).toEqual({ required_version: {} })
})

test('developers get a warning that names the known settings with wrong values', () => {
  process.env.EXPO_PUBLIC_DEV = '1'
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  readServerGroup('loyalty', { coupon: { enabled: 'yes', of_another_version: 1 }, rksv: null, point_name_plural: 7 })
  expect(warn.mock.calls).toEqual([[expect.stringMatching(/^loyalty: .* enabled, point_name_plural\.$/)]])
  delete process.env.EXPO_PUBLIC_DEV
})

test.each([
  [
    'a design of the customer card',
    'loyalty-card',
    { definition: { front: { orientation: 'portrait', elements: [] }, back: { enabled: true } } },
    {},
  ],
  [
    'a slide of the introduction',
    'application',
    { onboarding_slides: [{ key: 1, title: '' }, { text: { de: 'Hallo' } }] },
    { onboarding_slides: [] },
  ],
] as const)('%s is ignored if it has no content', (_, group, answer, expected) => {
  expect(readServerGroup(group, answer)).toEqual(expected)
})

test("if `headerLeft` is null, a screen described by the client's settings has no back button", () => {
  const read = (options: string) =>
    readServerGroup('navigation', readJson(`{ "screens": { "step": { "navigationOptions": ${options} } } }`))
  expect(read('{ "headerLeft": null }')?.screens?.step?.navigationOptions).toEqual({ headerLeft: false })
  expect(read('{}')?.screens?.step?.navigationOptions).toEqual({})
})

test("signing in with Google is off if the build isn't configured for it, even if the settings turn it on", () => {
  const answer = { enable_facebook_login: true, google_login: { enabled_ios: true }, apple_login: { enabled: true } }
  expect(readServerGroup('auth', { ...answer })).toEqual(answer)
  jest.replaceProperty(googleSignIn, 'isAvailable', false)
  expect(readServerGroup('auth', { ...answer })).toEqual({ ...answer, google_login: { enabled_ios: false } })
})

test.each<[string, unknown]>([
  ['null', null],
  ['left out', undefined],
  ['a number', 7],
  ['a string', 'on'],
  ['a list', ['x']],
])('a group of settings counts as missing if it is %s', (_, group) => {
  expect(readServerGroup('friend-invites', group)).toBeUndefined()
  expect(readServerGroup('digital-wallet', group)).toBeUndefined()
})

test('an empty `appsettings` record counts as missing, unlike other empty settings', () => {
  expect(readServerGroup('friend-invites', {})).toEqual({})
  expect(readAppSettings({})).toBeUndefined()
  expect(readAppSettings({ pictures: [null, { image: 'a.jpg' }, { image: 7 }] })).toEqual({ pictures: [{ image: 'a.jpg' }, {}] })
})

test("reading the same settings again returns the same object, so that components don't render again", () => {
  const group = { tab_styles: [{ name: 'home' }] }
  expect(readServerGroup('navigation', group)).toBe(readServerGroup('navigation', group))
  expect(readServerGroup('navigation', { ...group })).not.toBe(readServerGroup('navigation', group))
})

test('invalid colours in a theme are ignored, and the size "15px" counts as 15', () => {
  const variables = {
    lineColor: 'gren',
    errorColor: null,
    mainNavItemColor: '',
    surface: '#fff',
    text: { color: 'rgb(1, 2, 3)', fontSize: '15px', fontWeight: '600', fontFamily: 'Lato' },
    tarvik: { 'core-ui': { paperColor: 5, roundness: '8', isBackground: true } },
  }
  expect(readThemeVariables(variables)).toEqual({
    mainNavItemColor: '',
    surface: '#fff',
    text: { color: 'rgb(1, 2, 3)', fontSize: 15, fontWeight: '600', fontFamily: 'Lato' },
    tarvik: { 'core-ui': { roundness: 8, isBackground: true } },
  })
})

test("common mistakes in a shortcut's settings are corrected, and unknown values are ignored", () => {
  const settings = { url: ' www.dorva.example/menu ', enableSearch: true, searchPosition: 'rigth', showMapView: 'no' }
  expect(readShortcut({ settings }).settings).toEqual({
    url: 'https://www.dorva.example/menu',
    enableSearch: 'yes',
    showMapView: 'no',
  })
  for (const url of ['https://dorva.example', '{base}/menu', '/menu.html'])
    expect(readShortcut({ settings: { url } }).settings).toEqual({ url })
})
