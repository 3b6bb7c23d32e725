import { CATEGORIES_SCHEMA, PLACES_SCHEMA } from '../names'
import { createKeyFromQueryParams, getCmsCollectionKey, hashLocationKey } from './collectionKeys'

const keyOf = (query: object, params = {}, schema: string = PLACES_SCHEMA) =>
  getCmsCollectionKey({ meta: { schema, params: { query, ...params } } as any })

test.each([
  ['', 0],
  ['abc', 96354],
  ['abcdefg', -1206291356],
  ['pos_[[[16.136,48.455],[16.636,48.455],[16.636,47.955],[16.136,47.955],[16.136,48.455]]]_12', 1918493432],
])('the hash of %p is %p', (text, hash) => expect(hashLocationKey(text)).toBe(hash))

test.each<[unknown, string | undefined]>([
  [keyOf({ category: 7 }, {}, CATEGORIES_SCHEMA), ''],
  [keyOf({ category: 7 }), 7 as any],
  [keyOf({ category: 7, search: 'lin' }), '7_search'],
  [keyOf({ filter: '{}' }), 'filter_none'],
  [keyOf({ filter: '', category: 7 }), 7 as any],
  [keyOf({ challengeId: 'c1' }), 'c1'],
  [keyOf({ cluster: 'grid', coordinates: '[[]]', zoom: 12, category: 5 }), `${hashLocationKey('pos_[[]]_12')}_5`],
  [keyOf({ cluster: 'grid', coordinates: '[[]]', zoom: 12 }), String(hashLocationKey('pos_[[]]_12'))],
  [keyOf({ sort: 'location', category: 12, filter: null }, { useQueryParamKey: true }), 'category:12-sort:location'],
  [createKeyFromQueryParams({ b: 0, a: 'x' }), 'a:x'],
  [createKeyFromQueryParams(undefined), ''],
])('a list of places is stored under the key %p', (key, expected) => expect(key).toBe(expected))
