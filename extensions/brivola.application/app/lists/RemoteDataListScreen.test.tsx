import type { App } from '@app/framework'
import { Text } from '@app/kit'
import { collection, find, loaded, loadFailed, readList, registerResource, storage } from '@app/resources'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { createStore } from 'brivola.redux/app/createStore'
import { combineReducers } from 'redux'
import { brivola } from '../texts'
import { RemoteDataListScreen } from './RemoteDataListScreen'

const schema = 'news'
const answer = (...names: string[]) =>
  loaded(schema, { data: names.map(name => ({ type: schema, id: name, attributes: { name } })) })
registerResource({ schema, request: { endpoint: 'https://api.example/news/' } })

/** What the store holds after these actions. */
function dataAfter(actions: object[]) {
  const reducer = combineReducers({ all: storage(schema), list: collection(schema) })
  const store = createStore({ getExtensions: () => ({ news: { reducer } }) } as unknown as App)
  for (const action of actions) store.dispatch(action as any)
  return readList<{ name: string }>(store.getState().news.list, store.getState())
}

const fetchData = jest.fn()
const next = jest.fn()
const show = (data: { name: string }[]) =>
  render(<RemoteDataListScreen data={data} next={next} list={{ fetchData, renderRow: ({ name }) => <Text>{name}</Text> }} />)

beforeAll(() => {
  globalThis.fetch = () => new Promise(() => {})
  I18n.translations = getTranslationsFromExtensions({ application: { brivola } })
})
beforeEach(() => jest.clearAllMocks())

test.each([
  { name: 'never loaded', actions: [], loads: true },
  { name: 'on its way', actions: [find(schema)] },
  { name: 'loaded', actions: [answer('Opening')], text: 'Opening' },
  { name: 'empty', actions: [answer()], text: 'Please create content and reload your app.', retry: true },
  { name: 'failed', actions: [loadFailed(schema)], text: 'Unexpected error occurred.', retry: true },
  { name: 'loaded, but not refreshed', actions: [answer('Opening'), loadFailed(schema)], text: 'Opening' },
])('a list that is $name', ({ actions, loads = false, text, retry = false }) => {
  show(dataAfter(actions))
  expect(fetchData).toHaveBeenCalledTimes(loads ? 1 : 0)
  if (text) expect(screen.getByText(text)).toBeTruthy()
  expect(Boolean(screen.queryByTestId('emptyState.retry'))).toBe(retry)
  if (!retry) return
  fireEvent.press(screen.getByTestId('emptyState.retry'))
  expect(fetchData).toHaveBeenCalledTimes(1)
})

test('the end of the list asks for the next page, pulling it down for everything anew', () => {
  const list = dataAfter([answer('Opening')])
  show(list)
  fireEvent(screen.getByText('Opening'), 'endReached')
  expect(next).toHaveBeenCalledWith(list)
  fireEvent(screen.getByText('Opening'), 'refresh')
  expect(fetchData).toHaveBeenCalledTimes(1)
})
