import { dev } from '@app/device/dev'
import { type TreeComponentProps, useOnce, useTreeDependencies } from '@app/framework'
import { Text, View } from '@app/kit'
import { announceChange, find, invalidate, loaded, registerResource, reloadOnChange } from '@app/resources'
import { act, render, screen, waitFor } from '@testing-library/react-native'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { getStore } from 'brivola.redux/app/store'
import { type ReactNode, useEffect } from 'react'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { setNetInfoStatus } from 'tarvik.vrelmont/app/state/actions'
import { CLIENT_BOUNTY_SCHEMA } from '../names'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { GenericTree } from './GenericTree'
import { registerGenericTreeComponent } from './registries'
import { getScreenProps } from './screenConfiguration'

const loads: string[] = []

interface ListProps extends TreeComponentProps {
  needs?: string[]
  rows?: number
  shouldRender?: boolean
}

function List({ needs = [], rows, shouldRender = true, componentMounted, reportData, testID }: ListProps) {
  const load = (name: string) => async () => {
    loads.push(name)
    if (name === 'broken') throw new Error('The server is down')
  }
  const dependencies = needs.map(name => ({ name, func: load(name), isWebPage: name === 'form' }))
  useOnce(() => componentMounted?.(shouldRender, dependencies))
  useEffect(() => {
    if (rows !== undefined) reportData?.(rows > 0)
  }, [reportData, rows])
  return <Text testID={testID}>{`${rows ?? 'no'} rows`}</Text>
}
const Box = ({ children }: { children?: ReactNode }) => <View>{children}</View>
const Card = Object.assign(() => <Text>card</Text>, { offlineModeCapable: true })

beforeAll(() => {
  registerGenericTreeComponent('List', List)
  registerGenericTreeComponent('Box', Box)
  registerGenericTreeComponent('Card', Card)
})

let store: ReturnType<typeof startStore>
beforeEach(() => {
  store = startStore()
  loads.length = 0
  setOnline(true)
})

const setOnline = (isInternetAvailable: boolean) =>
  store.dispatch(setNetInfoStatus({ isConnected: true, isInternetReachable: true, isInternetAvailable, appStartTimedOut: false }))
const Wrapper = ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>
const draw = async (components: any[], props: object = {}) => {
  const view = render(<GenericTree components={components} emptyStateText="Nothing here" {...props} />, { wrapper: Wrapper })
  await act(async () => {})
  return view
}
const list = (props: object) => ({ name: 'List', props })

test('components on the same screen share one request for the same data', async () => {
  const loading: boolean[] = []
  let refresh = () => {}
  const ownProps = {
    onLoadStatusChange: (isLoading: boolean) => loading.push(isLoading),
    onFetchFunctionReceived: (fetch: () => void) => {
      refresh = fetch
    },
  }
  const hidden = list({ needs: ['hidden'], shouldRender: false })
  await draw([list({ needs: ['user', 'broken'] }), list({ needs: ['user', 'points'] }), hidden], ownProps)
  expect(loads.sort()).toEqual(['broken', 'broken', 'points', 'user'])
  await act(async () => refresh())
  expect(loads.sort()).toEqual(['broken', 'broken', 'broken', 'points', 'points', 'user', 'user'])
  expect(loading.at(-1)).toBe(false)
})

test('`invalidate` reloads the data of a component once, even if the language has changed, too', async () => {
  const schema = 'tarvik.example.tables'
  registerResource({ schema, request: { endpoint: 'https://api.example/tables/' } })
  const fetch = serve({ tables: answerWith(200, { data: [] }) })
  const Tables = ({ componentMounted }: TreeComponentProps) => {
    useTreeDependencies(componentMounted, { name: 'fetchTables', func: () => store.dispatch(find(schema)) })
    return null
  }
  registerGenericTreeComponent('Tables', Tables)
  await draw([{ name: 'Tables' }])
  expect(fetch).toHaveBeenCalledTimes(1)
  await act(async () => store.dispatch(invalidate(schema)))
  expect(fetch).toHaveBeenCalledTimes(2)
  const unregister = reloadOnChange('language', schema)
  await act(async () => store.dispatch(announceChange('language')))
  unregister()
  expect(fetch).toHaveBeenCalledTimes(3)
})

test('if the customer has other points when they pull down a screen, the rewards of other screens load again, too', async () => {
  store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  setOnline(true)
  store.signIn({})
  store.dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { points: 90 }))
  // This reward costs stamps, so its balance differs from the points. That is no reason to load all rewards.
  store.dispatch(loaded(CLIENT_BOUNTY_SCHEMA, { in_shop: [{ id: 1, cr_points: 3 }] }))
  let refresh = () => {}
  const onFetchFunctionReceived = (fetch: () => void) => {
    refresh = fetch
  }
  await draw([{ name: 'ProfileComponent' }], { onFetchFunctionReceived })
  const loadsRewards = async (points: number) => {
    const fetch = serve({ '/customer-relationships/client/': answerWith(200, { points }) })
    await act(async () => refresh())
    return fetch.mock.calls.some(([address]) => address.includes('/bounties-list/'))
  }
  expect(await loadsRewards(90)).toBe(false)
  expect(await loadsRewards(110)).toBe(true)
})

test("when the connection is back, a screen loads the data that couldn't be loaded", async () => {
  await draw([list({ needs: ['user', 'broken'] })])
  loads.length = 0
  await act(async () => dev.network.set({ isConnected: false }))
  expect(loads).toEqual([])
  await act(async () => dev.network.set({ isConnected: true }))
  expect(loads).toEqual(['broken'])
})

test('after 15 minutes, returning to the app reloads the data, but not web pages with a form', async () => {
  jest.useFakeTimers()
  await draw([list({ needs: ['banner', 'form'] })])
  for (const [minutes, count] of [
    [14, 1],
    [2, 2],
    [14, 2],
  ] as const) {
    jest.setSystemTime(Date.now() + minutes * 60_000)
    await act(async () => {
      dev.appState.set('background')
      dev.appState.set('active')
    })
    expect(loads.filter(name => name === 'banner')).toHaveLength(count)
    expect(loads.filter(name => name === 'form')).toHaveLength(1)
  }
  jest.useRealTimers()
})

const none = list({ rows: 0 })
const some = list({ rows: 2 })
test.each([
  ['two empty lists', [none, none]],
  ['two empty lists in a box', [{ name: 'Box', props: { children: [none, none] } }]],
  ['only a heading above an empty list', [{ name: 'Box', props: { children: [{ name: 'TextComponent' }, none] } }]],
  ['an empty list and an unknown component', [none, { name: 'Hologram' }]],
  ['only an unknown component', [{ name: 'Hologram' }]],
  ['no components', []],
])('a screen with %s says "Nothing here"', async (_, components) => {
  await draw(components)
  expect(screen.queryByText('Nothing here')).not.toBeNull()
})

test.each([
  ['an empty list and one with rows', [none, some]],
  ['a card below two empty lists', [{ name: 'Box', props: { children: [none, none] } }, { name: 'Card' }]],
  ['a card and an empty list in the same box', [{ name: 'Box', props: { children: [{ name: 'Card' }, none] } }]],
])('a screen with %s does not count as empty', async (_, components) => {
  await draw(components)
  expect(screen.queryByText('Nothing here')).toBeNull()
})

test('a misspelt component is reported to developers', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  process.env.EXPO_PUBLIC_DEV = '1'
  await draw([some, { name: 'Lst' }])
  delete process.env.EXPO_PUBLIC_DEV
  expect(warn.mock.calls).toEqual([[expect.stringContaining('"Lst"')]])
  warn.mockRestore()
})

test('offline, only components that work without a connection are shown, or a notice if there are none', async () => {
  setOnline(false)
  const view = await draw([list({}), { name: 'Card' }, list({ rows: 1, offlineModeCapable: true })])
  expect(screen.queryByText('no rows')).toBeNull()
  expect([screen.getByText('card'), screen.getByText('1 rows')]).toHaveLength(2)
  view.rerender(<GenericTree components={[list({})] as any} />)
  expect(screen.getByTestId('offlineNotice')).toBeTruthy()
})

test("offline, the customer's card is also shown inside other components, which say nothing about being offline", async () => {
  setOnline(false)
  const inBox = (...children: unknown[]) => ({ name: 'Box', props: { children } })
  const view = await draw([inBox(null, 'text', list({}), inBox({ name: 'Card' })), inBox(list({ rows: 1 }))])
  expect(screen.getByText('card')).toBeTruthy()
  expect(screen.queryAllByText(/rows/)).toEqual([])
  view.rerender(
    <GenericTree components={[inBox(list({})), { name: 'Hologram', props: { children: { name: 'Card' } } }] as any} />,
  )
  expect(screen.getByTestId('offlineNotice')).toBeTruthy()
})

test('a screen with many components renders the first ones immediately, and the others a moment later', async () => {
  const view = render(<GenericTree components={Array.from({ length: 28 }, () => list({}))} />, { wrapper: Wrapper })
  expect(screen.getAllByText('no rows').length).toBeLessThan(20)
  await waitFor(() => expect(screen.getAllByText('no rows')).toHaveLength(28), { timeout: 30_000 })
  view.unmount()
})

test("a screen uses the server's configuration, or otherwise the app's default", () => {
  const screens = { home: { components: [{ name: 'List' }], props: { emptyStateText: 'Own' } }, account_screen: null }
  store.setSettings({ navigation: { screens } })
  const state = getStore()!.getState()
  const route = (configurationKey?: string) => ({
    route: { params: { configurationKey, shortcut: { settings: { configurationKey: 'A' } } } },
  })
  expect(getScreenProps(state, { configurationKey: 'B', ...route('C') }).configurationKey).toBe('B')
  expect(getScreenProps(state, route('C')).configurationKey).toBe('C')
  expect(getScreenProps(state, route()).configurationKey).toBe('A')
  expect(getScreenProps(state, { configurationKey: 'home' })).toMatchObject({
    emptyStateText: 'Own',
    componentsList: [{ name: 'List' }],
  })
  expect(getScreenProps(state, { configurationKey: 'account_screen' }).componentsList).toHaveLength(3)
  expect(getScreenProps(state, {})).toEqual({ configurationKey: '' })
})
