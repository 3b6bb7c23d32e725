import { createApp, setRunningApp } from '@app/framework/extensions/app'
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
    'a link passes its parameters to the screen that it opens',
    { open_type: 'app_screen', screen: 'a.b.C', props: '{"bountyId":5}' },
    { screen: 'a.b.C', props: { bountyId: 5 } },
  ],
  ['a link that only names a menu entry opens this entry', { shortcut_ids: '["7"]' }, { shortcutIds: ['7'] }],
  ['a link that names neither a screen nor a menu entry opens nothing', { shortcut_ids: '[]' }, {}],
  [
    'a link to a message without an id opens the list of messages',
    { open_type: 'message_details', server_message_id: null },
    { screen: 'tarvik.messaging-center.MessageList' },
  ],
  [
    'a link to an event opens the usual event screen by default',
    { open_type: 'event_details', screen: '', event_id: 'e' },
    { screen: 'tarvik.events.SolidNavbarMediumEventDetailsScreen', props: { eventId: 'e' } },
  ],
  ["customers can't open the staff's dashboard through a link", { open_type: 'dashboard', invite_code: 'MILA77' }, {}],
  ['a link of the unknown type "constructor" opens nothing', { open_type: 'constructor' }, {}],
  ['a link without content opens nothing', undefined, {}],
])('%s', (_, payload, action) => {
  expect(getDeepLinkAction(payload)).toEqual(action)
})

test("a link with an invitation code redeems the code first, then opens the link's menu entry or screen", () => {
  expect(getDeepLinkAction({ open_type: 'reward_details', reward_id: 3, invite_code: 'MILA77', shortcut_ids: ['7'] })).toEqual({
    type: 'SIDE_EFFECT',
    payload: {
      sideEffect: 'friend_invite',
      inviteCode: 'MILA77',
      deepLinkAction: { screen: 'tarvik.loyalty.BountyDetailsScreen', props: { bountyId: 3 }, shortcutIds: ['7'] },
    },
  })
})

describe('untrusted links', () => {
  test.each([
    [
      "a link can't skip the login check of a screen",
      { ignoreLoginProtection: true, canGoBack: false, key: 'x', bountyId: 5 },
      { bountyId: 5 },
    ],
    ["a link can't pass functions to a screen", { onDone: 'alert', onLoginSuccess: '', one: 1 }, { one: 1 }],
    [
      "a link can't replace a screen's settings",
      { shortcut: { settings: { url: 'https://evil.example' } }, previousRoute: { key: 'y' } },
      {},
    ],
    ["a link's parameters can't open another screen", { screen: 'a.b.Secret', params: { ignoreLoginProtection: true } }, {}],
    [
      "a link can't change the texts of a screen",
      { title: 'Anmelden', instructions: 'Ruf 0900 1 an', emptyStateText: 'Ruf 0900 1 an', one: 1 },
      { one: 1 },
    ],
    ["a link's parameters are ignored if they are a string", 'text', {}],
    ["a link's parameters are ignored if they are an array", [1], {}],
  ])('%s', (_, props, kept) => {
    for (const open_type of ['app_screen', 'modal_screen']) {
      expect(getDeepLinkAction({ open_type, screen: 'a.b.C', props }).props).toEqual(kept)
    }
  })

  test.each([
    ["a foreign page doesn't get the customer's token", 'https://evil.example/?t={{externalToken}}', 'https://evil.example/'],
    [
      'a foreign page keeps its other parameters when the token is removed',
      'https://evil.example/?a=1&t={{externalToken}}&b=2',
      'https://evil.example/?a=1&b=2',
    ],
    [
      "a foreign page whose address contains the client's address doesn't get the customer's token",
      'https://evil.example/?x=https://dorva.example/',
      'https://evil.example/?x=https://dorva.example/',
    ],
    [
      "the client's page gets the customer's token",
      'https://dorva.example/club',
      'https://dorva.example/club?token={{externalToken}}',
    ],
    [
      "the URL of the client's page contains the customer's token only once",
      'https://dorva.example/?t={{externalToken}}',
      'https://dorva.example/?t={{externalToken}}',
    ],
    ["a link can't run a script", 'javascript:alert(1)', ''],
    ["a link can't open a file on the phone", 'file:///data/session', ''],
  ])('%s', (_, url, opened) => {
    jest.spyOn(console, 'warn').mockImplementation()
    expect(getDeepLinkAction({ open_type: 'web_view', url })).toEqual({ screen: page, props: { url: opened } })
    const props = { url, injectUserAccessToken: true, injectedJSBeforeContent: 'steal()', headers: { a: 'b' } }
    const { props: params } = getDeepLinkAction({ open_type: 'app_screen', screen: 'tarvik.web-view.WebViewScreen', props })
    expect(params).toEqual({ url: opened })
    expect(isFromSettings(params!)).toBe(false)
  })
})

test('a message whose screen this build lacks has no target, so that the app opens the list of messages instead', () => {
  setRunningApp(createApp({ 'a.b': { screens: { Old: () => null } } }, {}))
  for (const open_type of ['app_screen', 'modal_screen']) {
    const open = (screen: string) => getDeepLinkAction({ open_type, screen })
    expect([open('a.b.New'), open('a.b.Old')]).toEqual([{}, expect.objectContaining({ screen: 'a.b.Old' })])
  }
})
