import { loaded } from '@app/resources'
import { triggerScreenView } from 'brivola.analytics/app/actions'
import { CONFIGURATION_SCHEMA, CONFIGURATION_TAG, SHORTCUTS_SCHEMA, TAB_BAR } from 'brivola.application/app/names'
import { getNavigationItemsConfig } from 'brivola.navigation/app/items/navigationItem'
import { setNavigationInitialized } from 'brivola.navigation/app/state'
import { userLoggedIn } from 'tarvik.auth/app/state/actions'
import { startStore } from 'tarvik.auth/test/startStore'
import { updateNavigationItemConfig } from '../state/actions'
import { reducer } from '../state/reducer'
import { handleNavigationItemsUpdates, initNavigationItemsConfiguration } from './badges'

const linkTo = (...ids: string[]) => ({ data: ids.map(id => ({ type: SHORTCUTS_SCHEMA, id })) })
const shortcut = (id: string, screen: string, ...children: string[]) => ({
  type: SHORTCUTS_SCHEMA,
  id,
  attributes: { screen },
  relationships: { children: linkTo(...children) },
})
const configuration = {
  data: { type: CONFIGURATION_SCHEMA, id: 'app', attributes: {}, relationships: { navigation: linkTo('root') } },
  included: [
    shortcut('root', TAB_BAR, 'folder'),
    shortcut('folder', 'brivola.sub-navigation.List', 'inbox', 'coupons'),
    shortcut('inbox', 'tarvik.messaging-center.MessageList'),
    shortcut('coupons', 'tarvik.vostrel.CouponGridScreen'),
  ],
}

function start(tab_badges_enabled: boolean) {
  const store = startStore({ 'tarvik.vrelmont': { reducer, middleware: [handleNavigationItemsUpdates] } })
  store.dispatch(loaded(CONFIGURATION_SCHEMA, configuration, CONFIGURATION_TAG))
  store.setSettings({ navigation: { tab_badges_enabled } })
  store.dispatch(setNavigationInitialized())
  store.signIn({})
  store.dispatch(userLoggedIn({ user: {} as any }))
  const items = () => getNavigationItemsConfig(store.getState())
  return {
    items,
    withBadge: () => Object.keys(items()).filter(id => items()[id]?.hasBadge),
    store,
    open: (shortcutId: string) => store.dispatch(triggerScreenView('Screen', { shortcutId })),
  }
}

test("opening a shortcut removes its badge, and a folder's badge disappears with the last badge inside the folder", () => {
  const { items, open, withBadge } = start(true)
  expect(withBadge()).toEqual([])
  expect(Object.keys(items()).sort()).toEqual(['coupons', 'folder', 'inbox'])

  const news = ['messages', 'rewards'].map(resource => ({ resource, timestamp: new Date(Date.now() + 20).toISOString() }))
  initNavigationItemsConfiguration(news)
  expect(withBadge().sort()).toEqual(['coupons', 'folder', 'inbox'])

  jest.useFakeTimers({ now: Date.now() + 1000 })
  open('inbox')
  expect(withBadge().sort()).toEqual(['coupons', 'folder'])
  open('folder')
  expect(withBadge().sort()).toEqual(['coupons', 'folder'])
  open('coupons')
  expect(withBadge()).toEqual([])

  initNavigationItemsConfiguration(news)
  expect(withBadge()).toEqual([])
  jest.useRealTimers()
})

test('a badge from before the client has turned badges off disappears when the customer opens its shortcut', () => {
  const { store, open, withBadge } = start(false)
  store.dispatch(updateNavigationItemConfig('inbox', { hasBadge: true }))
  expect(withBadge()).toEqual(['inbox'])
  open('inbox')
  expect(withBadge()).toEqual([])
})

test('nothing is stored if the client has turned badges off', () => {
  expect(start(false).items()).toEqual({})
})
