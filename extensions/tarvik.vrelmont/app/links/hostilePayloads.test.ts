import { dev } from '@app/device/dev'
import { loaded } from '@app/resources'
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
const plainPage = { screen: page, params: { url: 'https://evil.example/', key: 'https://evil.example/', title: 'evil.example' } }

test.each<[string, unknown, { screen?: string; params?: object }]>([
  ['a foreign page', { open_type: 'web_view', url: evil }, plainPage],
  ['a foreign page as a modal', { open_type: 'modal_screen', screen: page, props: { url: evil } }, plainPage],
  [
    "a foreign page in place of the client's own",
    { open_type: 'web_view', url: evil, shortcut_ids: ['7'] },
    { screen: page, params: { url: undefined, shortcut: expect.objectContaining({ id: '7' }), screenSettings: {} } },
  ],
  [
    'rights that only the app gives',
    { ...home, props: { ignoreLoginProtection: true, canGoBack: false, onDone: 'x', shortcut: { settings: ownPage }, id: 1 } },
    { screen: home.screen, params: { id: 1 } },
  ],
  [
    'a login with a foreign account',
    { open_type: 'modal_screen', screen: 'tarvik.auth.MagicLinkModal', props: { token: 'x' } },
    nothing,
  ],
  [
    'another login while a customer is signed in',
    { open_type: 'modal_screen', screen: 'tarvik.firebase-phone-auth.PhoneNumberScreen', props: { title: 'Nummer bestätigen' } },
    nothing,
  ],
  ['a gate without a way back', { open_type: 'app_screen', screen: 'tarvik.auth.MaintenanceModeScreen' }, nothing],
  ['the name of a built-in member as screen', { open_type: 'app_screen', screen: 'constructor' }, nothing],
  ['a screen whose name isn’t a text', { open_type: 'modal_screen', screen: { a: 1 } }, nothing],
  [
    'a reward with a forged price',
    { ...home, props: { bounty: { id: 5, name: 'evil', needed_points: 0 }, rewards: [{ id: 5 }], shops: [1, 2], bountyId: 5 } },
    { screen: home.screen, params: { shops: [1, 2], bountyId: 5 } },
  ],
  [
    'a placeholder inside another one',
    { open_type: 'web_view', url: 'https://evil.example/{{external{{externalToken}}Token}}' },
    plainPage,
  ],
  ['incomplete JSON', { ...home, props: '{"a":"evil' }, { screen: home.screen, params: {} }],
  ['a screen that this build lacks', { open_type: 'app_screen', screen: 'evil.shop.Screen', shortcut_ids: ['evil'] }, nothing],
  ['a script as address', { open_type: 'browser', url: 'javascript:alert(1)' }, nothing],
  ['an address that isn’t a text', { open_type: 'browser', url: ['https://evil.example'] }, nothing],
  [
    'other values in place of lists',
    { ...home, shortcut_ids: 'text', child_shortcut_ids: 5, props: 'null' },
    { screen: home.screen, params: {} },
  ],
  ['a record in place of a list of resources', { open_type: 'refresh_resources', refresh_resources: '{"a":1}' }, nothing],
  ['null', null, nothing],
  ['a text in place of a payload', 'text', nothing],
])('a payload from outside is made harmless: %s', async (_, payload, { screen, params }) => {
  follow(payload)
  await new Promise(process.nextTick)
  expect(open.mock.calls).toEqual(screen ? [[expect.any(String), params, screen]] : [])
  expect(dev.links.opened).toEqual([])
  // No part of the payload may be logged, because it may contain secrets.
  const written = (['log', 'warn', 'debug', 'error'] as const).flatMap(method => jest.mocked(console[method]).mock.calls)
  expect(written.map(call => call.map(String).join(' ')).filter(line => /evil/.test(line))).toEqual([])
})

test.each([
  ['https://dorva.example/a?t={{externalToken}}', 'https://dorva.example/a?t=secret'],
  ['https://evil.example/a?t={{externalToken}}', 'https://evil.example/a'],
  ['https://evil.example/?{{external{{externalToken}}Token}}', 'https://evil.example/?'],
])('the phone’s browser opens %s as %s', async (url, opened) => {
  store.dispatch(loaded(USER_EXTERNAL_TOKEN_SCHEMA, { external_token: 'secret' }))
  follow({ open_type: 'browser', url })
  await new Promise(process.nextTick)
  expect(dev.links.opened).toEqual([opened])
})

test('dialogs receive only texts, even if a payload contains records, lists or numbers', () => {
  follow({ open_type: 'congrats_modal', title: { a: 1 }, body: ['b'], location_id: { c: 1 } })
  follow({ open_type: 'coupon_redeem', coupon_code: 1234 })
  const [congratulation, coupon] = getModalQueue(store.getState()).queue.map(({ componentProps }) => componentProps)
  expect(congratulation).toMatchObject({ title: '', message: '' })
  expect(coupon).toEqual({ code: '1234' })
})
