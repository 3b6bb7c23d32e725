import { dev } from '@app/device/dev'
import { applyMiddleware, combineReducers, legacy_createStore } from 'redux'
import { thunk } from 'redux-thunk'
import {
  deleteFavorite,
  getFavoriteCollection,
  isFavoriteItem,
  middleware,
  reducer,
  restoreFavorites,
  saveFavorite,
} from './favorites'
import { ext } from './names'

const places = 'places'
const start = (): any => legacy_createStore(combineReducers({ [ext()]: reducer }), applyMiddleware(thunk, middleware) as any)
const stored = () => JSON.parse(dev.storage.entries.get(places) ?? 'null')
const marked = (...ids: (number | string)[]) => ids.map(id => ({ id, timestamp: 1 }))

beforeEach(() => dev.reset())

const settled = () => new Promise(resolve => setImmediate(resolve))

test('saving a favourite keeps the favourites that were added in another browser tab', async () => {
  dev.storage.entries.set(places, JSON.stringify([...marked(1, 2), null, { name: 'rubbish' }]))
  const store = start()
  const restored = store.dispatch(restoreFavorites(places))
  store.dispatch(saveFavorite({ id: 3, timestamp: 1 }, places))
  await restored
  await settled()
  expect(getFavoriteCollection(places, store.getState())).toEqual(marked(1, 2, 3))

  dev.storage.entries.set(places, JSON.stringify(marked(1, 2, 3, 4)))
  store.dispatch(saveFavorite({ id: 1, timestamp: 9 }, places))
  store.dispatch(deleteFavorite(2, places))
  await settled()
  expect(stored()).toEqual(marked(1, 3, 4))
  expect(getFavoriteCollection(places, store.getState())).toEqual(marked(1, 3, 4))
})

test('a place stays a favourite if the server sends its id as a number in the search, and as a text in the list', async () => {
  const store = start()
  store.dispatch(saveFavorite({ id: 5, timestamp: 1 }, places))
  expect(isFavoriteItem(store.getState(), places, '5')).toBe(true)
  store.dispatch(saveFavorite({ id: '5', timestamp: 2 }, places))
  expect(getFavoriteCollection(places, store.getState())).toEqual(marked(5))
  store.dispatch(deleteFavorite('5', places))
  expect(getFavoriteCollection(places, store.getState())).toEqual([])
})

test('after two quick taps, the favourites only show the result of the second tap', async () => {
  const store = start()
  const shown: unknown[] = []
  store.dispatch(saveFavorite({ id: 1, timestamp: 1 }, places))
  store.dispatch(deleteFavorite(1, places))
  store.subscribe(() => shown.push(getFavoriteCollection(places, store.getState())))
  await settled()
  expect(shown).toEqual([[]])
  expect(stored()).toEqual([])
})

test.each([
  ["can't be read", 'no list'],
  ["aren't a list", '{"id":1}'],
  ['are null', 'null'],
])('if the stored favourites %s, the app starts without any and can store new ones', async (_, text) => {
  dev.storage.entries.set(places, text)
  const store = start()
  await store.dispatch(restoreFavorites(places))
  store.dispatch(saveFavorite({ id: 5, timestamp: 1 }, places))
  await settled()
  expect(stored()).toEqual(marked(5))
})
