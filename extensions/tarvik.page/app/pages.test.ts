import { loaded } from '@app/resources'
import { startStore } from 'tarvik.auth/test/startStore'
import { getPage, PAGE_DATA_SCHEMA, reducer } from './pages'

test.each([
  ['a number in the settings, and a text in the list', 7, '7'],
  ['a text in the settings, and a number in the list', '7', 7],
])('a page is found even if its id is %s', (_, pageId, id) => {
  const store = startStore({ 'tarvik.page': { reducer } })
  store.dispatch(loaded(PAGE_DATA_SCHEMA, { data: [{ id, type: PAGE_DATA_SCHEMA, attributes: { info: 'Allergens' } }] }))
  expect(getPage(store.getState(), pageId)?.info).toBe('Allergens')
})
