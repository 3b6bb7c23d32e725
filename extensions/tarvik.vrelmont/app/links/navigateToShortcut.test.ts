import { loaded } from '@app/resources'
import { appActions } from 'brivola.application/app/appActions'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { SHORTCUTS_SCHEMA } from 'brivola.application/app/names'
import { hideShortcuts, showShortcut } from 'brivola.application/app/state/actions'
import { navigationRef } from 'brivola.navigation/app/routing/container'
import * as routing from 'brivola.navigation/app/routing/navigate'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { setAccessToken } from 'tarvik.auth/app/state/actions'
import { startStore } from 'tarvik.auth/test/startStore'
import { reducer } from 'tarvik.loyalty/app/state/reducer'
import { isTabBarShortcut, navigateToShortcut, openEntry } from './navigateToShortcut'

const shortcut = (id: string, children: string[] = [], settings = {}, action?: string, screen = `a.b.${id}`) => ({
  type: SHORTCUTS_SCHEMA,
  id,
  attributes: {
    canonicalName: 'a.b',
    screen,
    screens: [{ canonicalName: `a.b.${id}Large`, settings: { listType: id } }],
    settings,
    action,
  },
  relationships: { children: { data: children.map(child => ({ type: SHORTCUTS_SCHEMA, id: child })) } },
})
const GOLD = 12
const only = (group: string) => ({ brivolaAuth: { userGroups: [{ id: group }] } })
const shortcuts = [
  shortcut('other'),
  shortcut('home'),
  shortcut('club', ['open', 'gold', 'shopAT', 'shopCH']),
  shortcut('open'),
  shortcut('gold', [], only(`${GOLD}`)),
  shortcut('staff', [], only('staff')),
  shortcut('shopAT', [], {}, undefined, 'a.b.shop'),
  shortcut('shopCH', [], {}, undefined, 'a.b.shop'),
  shortcut('website', [], {}, 'brivola.web-view.openUrlInExternalBrowser'),
  shortcut('logout', [], {}, 'tarvik.auth.logoutAction'),
]

const navigate = jest.spyOn(routing, 'navigateTo').mockImplementation()
const openStack = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()
const store = startStore({ 'tarvik.loyalty': { reducer } })
store.dispatch(loaded(SHORTCUTS_SCHEMA, { data: shortcuts }))

const rootWith = (name: string) => {
  const main = { name, state: { routeNames: ['a.b.home', 'a.b.club'], routes: [] } }
  const getRootState = () => ({ routeNames: ['root'], routes: [{ name: 'root', state: { routeNames: [name], routes: [main] } }] })
  navigationRef.current = { getRootState } as any
}

beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(console, 'warn').mockImplementation()
  rootWith('brivola.navigation.TabBar')
})

const withShortcut = (id: string) =>
  expect.objectContaining({ shortcut: expect.objectContaining({ id }), screenSettings: { listType: id } })

test.each([
  [
    'a link can open a tab by the name of its screen',
    { screenName: 'a.b.club' },
    ['a.b.club', { screen: 'a.b.clubLarge', params: withShortcut('club'), isMenuEntry: true }],
  ],
  [
    'if a link names several tabs, the first one in the tab bar opens',
    { shortcutIds: ['other', 'club', 'home'] },
    ['a.b.home', expect.anything()],
  ],
  [
    'going back from a linked screen leads to the first screen of its tab',
    { shortcutIds: ['club'], childName: 'a.b.open' },
    [
      'a.b.club',
      {
        screen: 'a.b.open',
        initial: false,
        isMenuEntry: true,
        params: expect.objectContaining({ screen: 'a.b.openLarge', params: withShortcut('open') }),
      },
    ],
  ],
  [
    "a screen for gold customers doesn't open for other customers",
    { shortcutIds: ['club'], childShortcutIds: ['gold'] },
    ['a.b.club', { screen: 'a.b.clubLarge', params: expect.anything(), isMenuEntry: true }],
  ],
  [
    'a link with the name of a screen for gold customers works for everybody',
    { shortcutIds: ['club'], childName: 'a.b.gold' },
    ['a.b.club', expect.objectContaining({ screen: 'a.b.gold' })],
  ],
])('%s', (_, destination, expected) => {
  expect(navigateToShortcut(destination)).toBe(true)
  expect(navigate).toHaveBeenCalledWith(...expected)
})

test.each([
  ['a number', GOLD],
  ['text', `${GOLD}`],
])('a screen for gold customers opens for gold customers if the server sends the id of their group as %s', (_, id) => {
  const open = () => navigateToShortcut({ shortcutIds: ['club'], childShortcutIds: ['gold'] })
  const opened = ['a.b.club', expect.objectContaining({ screen: 'a.b.gold' })]
  store.dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { status: [{ definition_app: { brivola_user_group_id: id } }] }))
  store.dispatch(setAccessToken(''))
  open()
  expect(navigate).not.toHaveBeenCalledWith(...opened)
  store.signIn({})
  open()
  expect(navigate).toHaveBeenCalledWith(...opened)
})

test("a menu entry that isn't in the app's tab bar opens on top of the tabs", () => {
  expect(navigateToShortcut({ shortcutIds: ['other'] }, { id: 1, shortcut: {} as any })).toBe(true)
  expect(openStack).toHaveBeenCalledWith(
    'ALL_SCREENS_STACK',
    expect.objectContaining({ id: 1, ...{ shortcut: expect.objectContaining({ id: 'other' }) } }),
    'a.b.otherLarge',
  )
})

test('an entry that the client has hidden in a folder opens on top of the tabs', () => {
  store.dispatch(hideShortcuts(['open']))
  expect(navigateToShortcut({ shortcutIds: ['club'], childShortcutIds: ['open'] })).toBe(true)
  expect(openStack).toHaveBeenCalledWith('ALL_SCREENS_STACK', withShortcut('open'), 'a.b.openLarge')
  store.dispatch(showShortcut('open'))
})

test('if a folder has a shop for each country, a link to the shops opens the one that customers see in the folder', () => {
  store.dispatch(hideShortcuts(['shopAT']))
  navigateToShortcut({ shortcutIds: ['shopAT', 'shopCH'] })
  openEntry(['shopAT', 'shopCH'])
  const openedShop = ['ALL_SCREENS_STACK', withShortcut('shopCH'), 'a.b.shopCHLarge']
  expect(openStack.mock.calls).toEqual([openedShop, openedShop])
  navigateToShortcut({ shortcutIds: ['club'], childName: 'a.b.shop' })
  expect(navigate).toHaveBeenCalledWith(
    'a.b.club',
    expect.objectContaining({ params: expect.objectContaining({ params: withShortcut('shopCH') }) }),
  )
  store.dispatch(showShortcut('shopAT'))
})

test('in an app with a side menu, a link opens an entry that is only for the country in which customers use the app', () => {
  rootWith('brivola.navigation.Drawer')
  store.setConfiguration({ defaultCountryCode: 'AT' })
  store.setSettings({ auth: { setup_screen: { countries_config: { AT: { brivola_user_group_id: 'staff' } } } } })
  expect(openEntry(['staff'])).toBe(true)
  store.setSettings({})
})

test('in an app with a side menu, a link opens an entry, but none that signs customers out or is for other customers', () => {
  rootWith('brivola.navigation.Drawer')
  appActions['tarvik.auth.logoutAction'] = jest.fn()
  expect([['logout'], ['staff'], ['other']].map(openEntry)).toEqual([false, false, true])
  expect(openStack).toHaveBeenCalledWith('ALL_SCREENS_STACK', withShortcut('other'), 'a.b.otherLarge')
  expect(appActions['tarvik.auth.logoutAction']).not.toHaveBeenCalled()
})

test('a link to a menu entry that opens the browser does the same', () => {
  const openBrowser = jest.fn()
  appActions['brivola.web-view.openUrlInExternalBrowser'] = openBrowser
  expect(navigateToShortcut({ shortcutIds: ['website'] })).toBe(true)
  expect(openBrowser).toHaveBeenCalledWith(expect.objectContaining({ id: 'website' }))
  expect(openStack).not.toHaveBeenCalled()
})

test('a link to an unknown menu entry opens nothing', () => {
  expect(navigateToShortcut({ shortcutIds: ['nowhere'] })).toBe(false)
  expect([isTabBarShortcut('home'), isTabBarShortcut('other')]).toEqual([true, false])
  rootWith('brivola.navigation.Drawer')
  expect(navigateToShortcut({ shortcutIds: ['home'] })).toBe(false)
  expect(isTabBarShortcut('home')).toBe(false)
  navigationRef.current = null
  expect(isTabBarShortcut('home')).toBeUndefined()
})
