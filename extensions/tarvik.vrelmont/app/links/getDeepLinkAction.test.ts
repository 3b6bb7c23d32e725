import { getStore } from 'brivola.redux/app/store'
import { isFromSettings } from './fromOutside'
import { getDeepLinkAction } from './getDeepLinkAction'

jest.mock('brivola.redux/app/store', () => ({ getStore: jest.fn() }))
jest.mock('@app/framework', () => ({ ...jest.requireActual('@app/framework'), hasExtension: () => true }))

const settings = { loyalty: { link_token_enabled: true, link_token_whitelist: 'https://dorva\\.example/' } }

beforeEach(() => {
  const load = { busy: false, initialized: true, valid: true, error: false, changedAt: 1, expiresAt: null }
  const auth = { access_token: 'secret', validateSession: { $load: load, is_manager: false } }
  const state = { 'tarvik.auth': { extensionsettings: { $load: load, ...settings }, auth } }
  jest.mocked(getStore).mockReturnValue({ getState: () => state } as any)
})

const page = 'brivola.web-view.WebViewWithShareScreen'

test.each([
  [
    'props as JSON text',
    { open_type: 'app_screen', screen: 'a.b.C', props: '{"bountyId":5}' },
    { screen: 'a.b.C', props: { bountyId: 5 } },
  ],
  ['only a shortcut', { shortcut_ids: '["7"]' }, { shortcutIds: ['7'] }],
  ['an empty list of shortcuts', { shortcut_ids: '[]' }, {}],
  [
    'a message without an id',
    { open_type: 'message_details', server_message_id: null },
    { screen: 'tarvik.messaging-center.MessageList' },
  ],
  [
    'an event whose screen is an empty text',
    { open_type: 'event_details', screen: '', event_id: 'e' },
    { screen: 'tarvik.events.SolidNavbarMediumEventDetailsScreen', props: { eventId: 'e' } },
  ],
  ['the dashboard for a customer', { open_type: 'dashboard', invite_code: 'MILA77' }, {}],
  ['the name of a built-in member as type', { open_type: 'constructor' }, {}],
  ['no payload', undefined, {}],
])('getDeepLinkAction handles %s', (_, payload, action) => {
  expect(getDeepLinkAction(payload)).toEqual(action)
})

test('a link with an invitation code redeems the code first, then opens the link’s screen', () => {
  expect(getDeepLinkAction({ open_type: 'reward_details', reward_id: 3, invite_code: 'MILA77', shortcut_ids: ['7'] })).toEqual({
    type: 'SIDE_EFFECT',
    payload: {
      sideEffect: 'friend_invite',
      inviteCode: 'MILA77',
      deepLinkAction: { screen: 'tarvik.loyalty.BountyDetailsScreen', props: { bountyId: 3 } },
    },
    shortcutIds: ['7'],
  })
})

describe('payloads from outside', () => {
  test.each([
    [
      'a parameter that skips the login check',
      { ignoreLoginProtection: true, canGoBack: false, key: 'x', bountyId: 5 },
      { bountyId: 5 },
    ],
    ['a handler', { onDone: 'alert', onLoginSuccess: '', one: 1 }, { one: 1 }],
    ['another shortcut', { shortcut: { settings: { url: 'https://evil.example' } }, previousRoute: { key: 'y' } }, {}],
    ['a nested screen', { screen: 'a.b.Secret', params: { ignoreLoginProtection: true } }, {}],
    [
      'texts to display',
      { title: 'Anmelden', instructions: 'Ruf 0900 1 an', emptyStateText: 'Ruf 0900 1 an', one: 1 },
      { one: 1 },
    ],
    ['a text instead of a record', 'text', {}],
    ['a list instead of a record', [1], {}],
  ])('a payload from outside can’t pass %s to a screen', (_, props, kept) => {
    for (const open_type of ['app_screen', 'modal_screen']) {
      expect(getDeepLinkAction({ open_type, screen: 'a.b.C', props }).props).toEqual(kept)
    }
  })

  test.each([
    ['https://evil.example/?t={{externalToken}}', 'https://evil.example/'],
    ['https://evil.example/?a=1&t={{externalToken}}&b=2', 'https://evil.example/?a=1&b=2'],
    ['https://evil.example/?x=https://dorva.example/', 'https://evil.example/?x=https://dorva.example/'],
    ['https://dorva.example/club', 'https://dorva.example/club?token={{externalToken}}'],
    ['https://dorva.example/?t={{externalToken}}', 'https://dorva.example/?t={{externalToken}}'],
    ['javascript:alert(1)', ''],
    ['file:///data/session', ''],
  ])('a payload from outside that names the address %s opens %s', (url, opened) => {
    jest.spyOn(console, 'warn').mockImplementation()
    expect(getDeepLinkAction({ open_type: 'web_view', url })).toEqual({ screen: page, props: { url: opened } })
    const props = { url, injectUserAccessToken: true, injectedJSBeforeContent: 'steal()', headers: { a: 'b' } }
    const { props: params } = getDeepLinkAction({ open_type: 'app_screen', screen: 'tarvik.web-view.WebViewScreen', props })
    expect(params).toEqual({ url: opened })
    expect(isFromSettings(params!)).toBe(false)
  })
})
