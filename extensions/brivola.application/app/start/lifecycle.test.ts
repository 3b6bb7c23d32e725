import { dev } from '@app/device/dev'
import type { App, AppStore } from '@app/framework'
import { buildConfig } from '@app/settings'
import { configuration } from '@client/document'
import { createStore } from 'brivola.redux/app/createStore'
import { appActions } from '../appActions'
import { ext } from '../names'
import { reducer } from '../state/reducer'
import { getConfiguration, isConfigurationLoaded } from '../state/selectors'
import { appWillMount, appWillUnmount } from './lifecycle'

const seen: string[] = []
const actions = {
  earn: (shortcut: { id: string }) => ({ type: 'earn', id: shortcut.id }),
  openPage: () => undefined,
  EARN: 'earn',
}
const registry = {
  [ext()]: { reducer },
  'tarvik.loyalty': { actions, reducer: (state = null, { type }: { type: string }) => seen.push(type) && state },
}

const theme = 'tarvik.vethora.vethora'

/** Runs the extension's start hook with a new store. */
function start() {
  const app = {
    props: {},
    getExtensions: () => registry,
    getScreens: () => ({}),
    getThemes: () => ({ [theme]: () => ({}) }),
  } as unknown as App
  const store = createStore(app) as unknown as AppStore
  const isDone = appWillMount({ ...app, getStore: () => store })
  return { store, isDone }
}

beforeEach(() => {
  seen.length = 0
  jest.useFakeTimers()
  jest.spyOn(console, 'log').mockImplementation()
})
afterEach(() => {
  appWillUnmount()
  buildConfig.release = true
})

test('a release build puts its configuration into the Redux store before anything else starts', () => {
  expect(isConfigurationLoaded(start().store.getState())).toBe(true)
})

const published = { ...configuration, data: { ...configuration.data, id: 'published' } }
const answer = (status: number, body: object) => async () => ({ status, text: async () => JSON.stringify(body) })

const neverAnswer = (_url: string, { signal }: RequestInit) =>
  new Promise((_, reject) => signal!.addEventListener('abort', () => reject(new Error('cancelled'))))

test.each<[string, (url: string, options: RequestInit) => Promise<unknown>, string, number]>([
  ["the server's configuration", answer(200, published), 'published', 0],
  ['its own configuration if the server responds with an error', answer(500, published), configuration.data.id, 1],
  ['its own configuration if the server sends none', answer(200, []), configuration.data.id, 1],
  [
    "its own configuration if the server's configuration has no menu entries",
    answer(200, { ...published, included: [] }),
    configuration.data.id,
    1,
  ],
  [
    "the server's configuration even if one of its entries is damaged",
    answer(200, { ...published, included: [null, ...configuration.included, { type: 'x' }] }),
    'published',
    0,
  ],
  ['its own configuration if the server never responds', neverAnswer, configuration.data.id, 1],
])('a development build starts with %s', async (_, fetch, id, warnings) => {
  buildConfig.release = false
  globalThis.fetch = jest.fn(fetch) as any
  const warn = jest.spyOn(console, 'warn').mockReset().mockImplementation()
  const { store, isDone } = start()
  await jest.advanceTimersByTimeAsync(15_000)
  await isDone
  expect(getConfiguration(store.getState()).id).toBe(id)
  expect(warn).toHaveBeenCalledTimes(warnings)
  expect(globalThis.fetch).toHaveBeenCalledTimes(1)
})

test('the app checks for outdated lists at startup and whenever it returns to the foreground', () => {
  start()
  const checks = () => seen.splice(0).filter(type => type.endsWith('EXPIRE')).length
  expect(checks()).toBe(1)
  for (const state of ['background', 'active', 'active', 'inactive', 'active'] as const) dev.appState.set(state)
  expect(checks()).toBe(2)
})

test('a shortcut can call an action of another extension', () => {
  start()
  expect(Object.keys(appActions)).toEqual(['tarvik.loyalty.earn', 'tarvik.loyalty.openPage'])
  expect(appActions['tarvik.loyalty.earn']!({ id: '12' })).toEqual({ type: 'earn', id: '12' })
  // Some app actions return nothing to dispatch.
  expect(appActions['tarvik.loyalty.openPage']!()).toBeUndefined()
})
