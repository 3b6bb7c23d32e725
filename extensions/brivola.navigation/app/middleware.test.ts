import type { App, AppStore } from '@app/framework'
import { setPriority } from '@app/framework'
import { triggerEvent, triggerScreenView } from 'brivola.analytics/app/actions'
import {
  ANALYTICS_OUT_MIDDLEWARE_PRIORITY,
  createEventsMiddleware,
  createScreenViewMiddleware,
} from 'brivola.analytics/app/middleware'
import { keepApplication } from 'brivola.application/app/start/appInfo'
import { createStore } from 'brivola.redux/app/createStore'
import { middleware } from './middleware'

const route = {
  name: 'tarvik.loyalty.LoyaltyScreen',
  params: {
    shortcut: { id: 'home' },
    previousRoute: { name: 'tarvik.news.List' },
    analyticsPayload: { shop: 12 } as Record<string, unknown>,
  },
}
jest.mock('./routing/container', () => ({ getCurrentRoute: () => route }))

const views = jest.fn()
const events = jest.fn()
const listen = (create: typeof createEventsMiddleware | typeof createScreenViewMiddleware, heard: jest.Mock) =>
  setPriority(create(heard), ANALYTICS_OUT_MIDDLEWARE_PRIORITY)
const registry = {
  backEnd: { middleware: [listen(createScreenViewMiddleware, views), listen(createEventsMiddleware, events)] },
  analytics: { middleware, reducer: (state = 0) => state },
}
const store = createStore({ getExtensions: () => registry } as unknown as App) as unknown as AppStore

beforeAll(() => keepApplication({ props: { appId: 7 } } as App))

const place = {
  appId: '7',
  extension: 'tarvik.loyalty',
  screen: 'tarvik.loyalty.LoyaltyScreen',
  shortcutId: 'home',
  previousRouteName: 'tarvik.news.List',
  shop: 12,
}

test('analytics events contain the screen and shortcut in which they happened', () => {
  store.dispatch(triggerScreenView('Home'))
  store.dispatch(triggerEvent('Event', 'Add to calendar', { label: 'Tasting', screen: 'mine' }))
  expect(views.mock.calls.map(([action]) => [action.title, action.payload])).toEqual([['Home', place]])
  expect(events.mock.calls.map(([action]) => action.payload)).toEqual([{ label: 'Tasting', ...place }])

  route.params.analyticsPayload = { screen: 'Menu' }
  store.dispatch(triggerScreenView('Home'))
  expect(views.mock.lastCall[0].payload.screen).toBe('Menu')
})

test.each([
  ['a list', ['a'], 'array'],
  ['null', null, 'null'],
  ['a string', 'text', 'string'],
])('triggerEvent throws if the payload is %s instead of a record', (_, payload, kind) => {
  expect(() => triggerEvent('Event', 'Add', payload as any)).toThrow(`payload must be object, ${kind} provided. Action: {`)
})
