import { dev } from '@app/device/dev'
import { find, registerResource, resourceMiddleware, storage, withResources } from '@app/resources'
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { applyMiddleware, combineReducers, legacy_createStore } from 'redux'
import { categoryKey, cmsCollection } from '../state'
import { layoutOf } from './ContentItem'
import { type ContentQuery, contentQuery } from './contentQuery'
import { useContentList, useSearch } from './useContentList'

const here = { coords: { latitude: 48.2, longitude: 16.4 } }

test.each([
  ['without sort settings, a list is requested without a sort order', {}, undefined, {}],
  ['a list is sorted in descending order by default', { sortField: 'title' }, here, { sort: '-title' }],
  ['a list can be sorted in ascending order', { sortField: 'title', sortOrder: 'ascending' }, here, { sort: 'title' }],
  [
    'a list can be sorted by the distance from the customer',
    { sortField: 'location', sortOrder: 'descending' },
    here,
    { sort: '-location', ...here.coords },
  ],
  [
    "a list is sorted by name instead of distance if the customer's position is unknown",
    { sortField: 'location', sortOrder: 'descending' },
    undefined,
    { sort: 'name' },
  ],
  [
    "a list is sorted by name instead of distance if the customer's latitude is 0",
    { sortField: 'location' },
    { coords: { latitude: 0, longitude: 16 } },
    { sort: 'name' },
  ],
])('%s', (_, settings, position, sent) => {
  expect(contentQuery({ settings, position })).toEqual({ query: '', ...sent })
})

test.each([
  ['a list is drawn in the layout from the settings', 'tile-list', 'tiles'],
  ['a list with an unknown layout is drawn as rows', 'no-such-list', 'rows'],
  ['a list without a layout is drawn as rows', undefined, 'rows'],
])('%s', (_, listType, drawn) => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  expect(layoutOf({ 'compact-list': 'rows', 'tile-list': 'tiles' }, listType)).toBe(drawn)
})

const schema = 'videos'
registerResource({ schema, request: { endpoint: 'https://api.example/{?query*}' } })

const asked: string[] = []
const answer = async (url: string) => {
  const query = new URL(url).searchParams
  asked.push(['filter[categories]', 'query', 'sort'].map(name => query.get(name) ?? '').join('|'))
  const id = `${query.get('filter[categories]')}${query.get('query')}`
  return { status: 200, text: async () => JSON.stringify({ data: [{ type: schema, id, attributes: {} }] }) }
}

function start() {
  asked.length = 0
  const reducer = withResources(combineReducers({ videos: storage(schema), latest: cmsCollection(schema) }))
  const store = legacy_createStore(reducer as any, applyMiddleware(resourceMiddleware(answer as any)))
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
  const use = (choice: Partial<ContentQuery> & { reloadsOnVisit?: boolean }) => {
    const { reloadsOnVisit, ...chosen } = choice
    const query = { query: '', ...chosen }
    const lists = (state: any) => state.latest
    return useContentList<{ id: string }>({
      lists,
      key: categoryKey(query) || undefined,
      query,
      load: sent => find(schema, '', { query: sent }),
      reloadsOnVisit,
    })
  }
  return (choice: Parameters<typeof use>[0]) => renderHook(use, { wrapper, initialProps: choice })
}
const settle = () => act(async () => void (await new Promise(resolve => setTimeout(resolve, 5))))

test('changing the sort order of a list loads the list again', async () => {
  const open = start()
  const first = await open({ 'filter[categories]': 12, sort: 'name' })
  await settle()
  await first.rerender({ 'filter[categories]': 12, sort: 'name', query: 'tea' })
  expect(first.result.current.items).toEqual([])
  await settle()
  expect(first.result.current.items).toMatchObject([{ id: '12tea' }])

  const second = await open({ 'filter[categories]': 12, sort: 'name' })
  await settle()
  expect(second.result.current.items).toMatchObject([{ id: '12' }])
  expect(asked).toEqual(['12||name', '12|tea|name'])

  await open({ 'filter[categories]': 12, sort: '-name' })
  await settle()
  await open({ 'filter[categories]': 12, sort: '-name', reloadsOnVisit: true })
  await settle()
  expect(asked.slice(2)).toEqual(['12||-name', '12||-name'])
})

test('customers who return to a list see it in its own order, even if another screen has sorted it differently', async () => {
  const open = start()
  await open({ 'filter[categories]': 12, sort: 'name' })
  await settle()
  const { unmount } = await open({ 'filter[categories]': 12, sort: '-name' })
  await settle()
  unmount()
  for (const state of ['background', 'active', 'background', 'active'] as const) await act(async () => dev.appState.set(state))
  await settle()
  expect(asked).toEqual(['12||name', '12||-name', '12||name'])
})

test('a search starts when the customer stops typing, and ends at once when they clear the search field', async () => {
  jest.useFakeTimers()
  const { result } = await renderHook(useSearch)
  for (const text of ['t', 'te', 'tea']) await act(() => result.current.setSearchText(text))
  expect(result.current.search).toBe('')
  await act(() => jest.advanceTimersByTime(500))
  expect(result.current.search).toBe('tea')
  await act(() => result.current.setSearchText(''))
  expect(result.current.search).toBe('')
})
