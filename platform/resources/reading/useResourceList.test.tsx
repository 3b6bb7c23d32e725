import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { applyMiddleware, combineReducers, legacy_createStore } from 'redux'
import {
  answer,
  collection,
  expireCollections,
  find,
  invalidate,
  keyed,
  type ResourceList,
  registerResource,
  resourceMiddleware,
  storage,
  useResourceList,
  withResources,
} from '..'

const schema = 'rewards'
const url = 'https://api.example/rewards/'
registerResource({ schema, request: { endpoint: `${url}{?query*}` } })
registerResource({ schema: 'lists', request: { endpoint: `${url}lists`, resourceType: 'JSON' } })

const reducer = withResources(
  combineReducers({
    records: storage(schema),
    all: collection(schema, 'all', { expirationTime: 60 }),
    byShop: keyed(
      ({ meta }) => (meta.schema === schema && meta.tag === 'shop' ? (meta.params.query?.shop as string) : ''),
      () => collection(schema, 'shop'),
    ),
    lists: answer('lists'),
  }),
)

let server: (url: string) => object | undefined
let asked: string[]
const page = (ids: string[], next?: string) => ({ data: ids.map(id => ({ type: schema, id, attributes: {} })), links: { next } })

/** Renders the hook with its own store. Requests are answered by `server`. */
function open<Props extends object>(use: (props: Props) => ResourceList<any>, initialProps = {} as Props) {
  const http: any = async (address: string) => {
    asked.push(address.slice(url.length))
    const body = server(address)
    return { status: body ? 200 : 500, text: async () => JSON.stringify(body ?? {}) }
  }
  const store = legacy_createStore(reducer as any, applyMiddleware(resourceMiddleware(http)))
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
  const hook = renderHook(use, { wrapper, initialProps })
  return {
    ...hook,
    store,
    ids: () => hook.result.current.items.map(({ id }) => id),
    remount: () => renderHook(use, { wrapper, initialProps }),
  }
}
const settle = () => act(async () => void (await new Promise(resolve => setTimeout(resolve, 5))))

beforeEach(() => {
  asked = []
  server = () => page(['1', '2'], `${url}?page=2`)
  jest.spyOn(console, 'warn').mockReset().mockImplementation()
})

test('a list is only loaded once, even if the screen filters its items', async () => {
  const { result, ids } = open(() => {
    const list = useResourceList((state: any) => state.all)
    return { ...list, items: list.items.filter(({ id }) => id !== '1') }
  })
  expect(result.current.status).toEqual({ isBusy: true, isError: false, isInitialized: false, hasMore: false })
  await settle()
  expect(result.current.status).toEqual({ isBusy: false, isError: false, isInitialized: true, hasMore: true })
  server = () => page(['3'])
  await act(() => result.current.next())
  await act(() => result.current.next())
  expect([ids(), result.current.status.hasMore, asked]).toEqual([['2', '3'], false, ['', '?page=2']])
})

test('a list is reloaded if its last load has failed or its data has expired', async () => {
  server = () => undefined
  const { result, store, remount } = open(() => useResourceList((state: any) => state.all))
  await settle()
  expect([result.current.status.isError, result.current.status.isBusy, asked.length]).toEqual([true, false, 1])
  server = () => page(['1'])
  remount()
  await settle()
  expect([result.current.status.isError, asked.length]).toEqual([false, 2])
  await act(async () => store.dispatch(invalidate(schema)))
  await settle()
  // The old and the new screen use the same list, so one request is enough.
  expect(asked.length).toBe(3)
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 61_000)
  await act(async () => store.dispatch(expireCollections()))
  await settle()
  jest.spyOn(Date, 'now').mockRestore()
  expect(asked.length).toBe(4)
  server = () => undefined
  await act(async () => store.dispatch(invalidate(schema)))
  await settle()
  expect(asked.length).toBe(5)
  await act(async () => store.dispatch(expireCollections()))
  await settle()
  expect([result.current.items.length, asked.length]).toEqual([1, 6])
})

test('useResourceList returns a separate list for each `key`', async () => {
  const described = { schema, request: { endpoint: `${url}described{?query*}` } }
  const { rerender, ids } = open(
    ({ shop }: { shop: string }) =>
      useResourceList((state: any) => state.byShop, { key: shop, load: () => find(described, 'shop', { query: { shop } }) }),
    { shop: 'a' },
  )
  await settle()
  server = () => page(['7'])
  rerender({ shop: 'b' })
  expect(ids()).toEqual([])
  await settle()
  expect(ids()).toEqual(['7'])
  rerender({ shop: 'a' })
  expect(ids()).toEqual(['1', '2'])
  expect(asked).toEqual(['described?shop=a', 'described?shop=b'])
})

test('a list can be read from a response that contains several lists', async () => {
  server = () => ({ in_shop: [{ id: 5 }], contest: null })
  const lists = (name: string) => () =>
    useResourceList((state: any) => state.lists, { load: () => find('lists'), pick: (value: any) => value[name] })
  const { ids, result } = open(lists('in_shop'))
  await settle()
  expect([ids(), result.current.status.isInitialized, asked]).toEqual([[5], true, ['lists']])
  const contests = open(lists('contest'))
  await settle()
  expect(contests.ids()).toEqual([])
})

test("a selector that returns a copy of the list doesn't cause repeated requests", async () => {
  const kept = [{ id: 'x' }]
  const load = jest.fn(() => find(schema, 'all'))
  const { ids, result, rerender } = open(() => useResourceList(() => kept, { load }))
  for (let i = 0; i < 5; i++) {
    await settle()
    rerender({})
  }
  expect([ids(), result.current.status.isBusy, load.mock.calls.length]).toEqual([['x'], false, 1])
  expect(console.warn).toHaveBeenCalledWith(expect.stringContaining('without its status'))
})
