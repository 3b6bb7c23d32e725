import { dev } from '@app/device/dev'
import { loaded } from '@app/resources'
import { BASE_URL } from '@app/settings'
import { USER_EXTERNAL_TOKEN_SCHEMA } from 'brivola.application/app/customer/externalToken'
import { SHORTCUTS_SCHEMA } from 'brivola.application/app/names'
import { navigationRef } from 'brivola.navigation/app/routing/container'
import { ModalScreens, NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { startStore } from 'tarvik.auth/test/startStore'
import { getModalQueue } from '../dialogs/globalModals'
import { getDeepLinkAction } from './getDeepLinkAction'
import { runDeepLinkAction } from './runDeepLinkAction'

// The client's own page, which gets the customer's token.
const ownPage = { url: 'https://dorva.example/me', injectUserAccessToken: true }
const page = 'tarvik.web-view.WebViewScreen'
const shortcut = {
  type: SHORTCUTS_SCHEMA,
  id: '7',
  attributes: { screen: page, screens: [{ canonicalName: page }], settings: ownPage },
}
const open = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()

const tabBar = { name: 'brivola.navigation.TabBar', state: { routeNames: ['a.b.Home.1'], routes: [] } }
const rootStack = { name: 'root', state: { routeNames: [tabBar.name], routes: [tabBar] } }

let store: ReturnType<typeof startStore>

beforeEach(() => {
  dev.reset()
  open.mockClear()
  for (const method of ['log', 'warn', 'debug', 'error'] as const) jest.spyOn(console, method).mockImplementation()
  store = startStore({ 'tarvik.shop': { screens: { HomeScreen: () => null } }, 'tarvik.web-view': {} })
  store.dispatch(loaded(SHORTCUTS_SCHEMA, { data: [shortcut] }))
  store.setSettings({ loyalty: { link_token_enabled: true, link_token_whitelist: 'dorva\\.example' } })
  store.signIn({})
  ModalScreens.registerModalScreens([
    'tarvik.shop.HomeScreen',
    'tarvik.auth.MagicLinkModal',
    'tarvik.firebase-phone-auth.PhoneNumberScreen',
    page,
  ])
  navigationRef.current = { getRootState: () => ({ routes: [rootStack] }), getCurrentRoute: () => undefined } as any
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
})

const follow = (payload: unknown) => runDeepLinkAction(getDeepLinkAction(payload as any))

const evil = 'https://evil.example/?t={{externalToken}}'
const home = { open_type: 'app_screen', screen: 'tarvik.shop.HomeScreen' }
const nothing = { screen: undefined, params: undefined }
const plainPage = { screen: page, params: { url: 'https://evil.example/', title: 'evil.example' } }

test.each<[string, unknown, { screen?: string; params?: object }]>([
  ["a link to a foreign page can't pass the customer's token to it", { open_type: 'web_view', url: evil }, plainPage],
  [
    "a link to a foreign page in a modal can't pass the customer's token to it",
    { open_type: 'modal_screen', screen: page, props: { url: evil } },
    plainPage,
  ],
  [
    "a link can't replace the page of one of the client's shortcuts",
    { open_type: 'web_view', url: evil, shortcut_ids: ['7'] },
    { screen: page, params: { url: undefined, shortcut: expect.objectContaining({ id: '7' }), screenSettings: {} } },
  ],
  [
    "a link can't skip a screen's login check",
    { ...home, props: { ignoreLoginProtection: true, canGoBack: false, onDone: 'x', shortcut: { settings: ownPage }, id: 1 } },
    { screen: home.screen, params: { id: 1 } },
  ],
  [
    "a link can't sign the customer in to a foreign account",
    { open_type: 'modal_screen', screen: 'tarvik.auth.MagicLinkModal', props: { token: 'x' } },
    nothing,
  ],
  [
    "a link can't open a login screen",
    { open_type: 'modal_screen', screen: 'tarvik.firebase-phone-auth.PhoneNumberScreen', props: { title: 'Nummer bestätigen' } },
    nothing,
  ],
  [
    "a link can't open the maintenance screen, which has no back button",
    { open_type: 'app_screen', screen: 'tarvik.auth.MaintenanceModeScreen' },
    nothing,
  ],
  ['a link to a screen called "constructor" opens nothing', { open_type: 'app_screen', screen: 'constructor' }, nothing],
  ["a link opens nothing if the name of its screen isn't a string", { open_type: 'modal_screen', screen: { a: 1 } }, nothing],
  [
    "a link can't show a reward with a forged price",
    { ...home, props: { bounty: { id: 5, name: 'evil', needed_points: 0 }, rewards: [{ id: 5 }], shops: [1, 2], bountyId: 5 } },
    { screen: home.screen, params: { shops: [1, 2], bountyId: 5 } },
  ],
  [
    "a link can't get the customer's token through nested placeholders",
    { open_type: 'web_view', url: 'https://evil.example/{{external{{externalToken}}Token}}' },
    plainPage,
  ],
  [
    'a link with incomplete parameters opens its screen without them',
    { ...home, props: '{"a":"evil' },
    { screen: home.screen, params: {} },
  ],
  [
    'a link to a screen that this build lacks opens nothing',
    { open_type: 'app_screen', screen: 'evil.shop.Screen', shortcut_ids: ['evil'] },
    nothing,
  ],
  ["a link can't run a script", { open_type: 'browser', url: 'javascript:alert(1)' }, nothing],
  ["a link opens nothing if its address isn't a string", { open_type: 'browser', url: ['https://evil.example'] }, nothing],
  [
    'a link opens its screen even if other data in the link is invalid',
    { ...home, shortcut_ids: 'text', child_shortcut_ids: 5, props: 'null' },
    { screen: home.screen, params: {} },
  ],
  ['an invalid link for reloading data opens nothing', { open_type: 'refresh_resources', refresh_resources: '{"a":1}' }, nothing],
  ['a link without content opens nothing', null, nothing],
  ['a string in place of a link opens nothing', 'text', nothing],
])('%s', async (_, payload, { screen, params }) => {
  follow(payload)
  await new Promise(process.nextTick)
  expect(open.mock.calls).toEqual(screen ? [[expect.any(String), params, screen]] : [])
  expect(dev.links.opened).toEqual([])
  // No part of the payload may be logged, because it may contain secrets.
  const written = (['log', 'warn', 'debug', 'error'] as const).flatMap(method => jest.mocked(console[method]).mock.calls)
  expect(written.map(call => call.map(String).join(' ')).filter(line => /evil/.test(line))).toEqual([])
})

test.each([
  [
    "the client's page gets the customer's token in the phone's browser",
    'https://dorva.example/a?t={{externalToken}}',
    'https://dorva.example/a?t=secret',
  ],
  [
    "a foreign page doesn't get the customer's token in the phone's browser",
    'https://evil.example/a?t={{externalToken}}',
    'https://evil.example/a',
  ],
  [
    "a page on the API's host doesn't get the customer's token in the phone's browser",
    `${BASE_URL}/media/uploads/1?t={{externalToken}}`,
    `${BASE_URL}/media/uploads/1`,
  ],
  [
    "a foreign page can't get the customer's token through nested placeholders",
    'https://evil.example/?{{external{{externalToken}}Token}}',
    'https://evil.example/?',
  ],
])('%s', async (_, url, opened) => {
  store.dispatch(loaded(USER_EXTERNAL_TOKEN_SCHEMA, { external_token: 'secret' }))
  follow({ open_type: 'browser', url })
  await new Promise(process.nextTick)
  expect(dev.links.opened).toEqual([opened])
})

test("the invitation code in a link is redeemed before the link's page opens, even if the first request fails", async () => {
  let respond = (_: Response) => {}
  const response = new Promise<Response>(resolve => (respond = resolve))
  const fetch = jest.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError()).mockReturnValueOnce(response)
  follow({ open_type: 'browser', url: 'https://dorva.example/', invite_code: 'MILA77' })
  await new Promise(setImmediate)
  expect(dev.links.opened).toEqual([])
  respond(new Response('{"success":true}'))
  await new Promise(setImmediate)
  expect(fetch).toHaveBeenCalledWith(expect.stringContaining('/invite-code-redeem/'), expect.anything())
  expect(dev.links.opened).toEqual(['https://dorva.example/'])
})

test('dialogs receive only texts, even if a link contains records, lists or numbers', () => {
  follow({ open_type: 'congrats_modal', title: { a: 1 }, body: ['b'], location_id: { c: 1 } })
  follow({ open_type: 'coupon_redeem', coupon_code: 1234 })
  const [congratulation, coupon] = getModalQueue(store.getState()).queue.map(({ componentProps }) => componentProps)
  expect(congratulation).toMatchObject({ title: '', message: '' })
  expect(coupon).toEqual({ code: '1234' })
})
