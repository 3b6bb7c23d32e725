import { CATEGORIES_SCHEMA, PLACES_SCHEMA } from '../names'
import { createKeyFromQueryParams, getCmsCollectionKey, hashLocationKey } from './collectionKeys'

const keyOf = (query: object, params = {}, schema: string = PLACES_SCHEMA) =>
  getCmsCollectionKey({ meta: { schema, params: { query, ...params } } as any })

test.each([
  ['an empty text always gives the same storage key', '', 0],
  ['a text of three letters always gives the same storage key', 'abc', 96354],
  ['a text of seven letters always gives the same storage key', 'abcdefg', -1206291356],
  [
    'a map region always gives the same storage key',
    'pos_[[[16.136,48.455],[16.636,48.455],[16.636,47.955],[16.136,47.955],[16.136,48.455]]]_12',
    1918493432,
  ],
])('%s', (_, text, hash) => expect(hashLocationKey(text)).toBe(hash))

test.each<[string, unknown, string | undefined]>([
  ['a request for categories gets no key for storing places', keyOf({ category: 7 }, {}, CATEGORIES_SCHEMA), ''],
  ["a category's places are stored under its id", keyOf({ category: 7 }), 7 as any],
  [
    "the results of a search are stored apart from the category's other places",
    keyOf({ category: 7, search: 'lin' }),
    '7_search',
  ],
  ['places with an empty filter are stored under "filter_none"', keyOf({ filter: '{}' }), 'filter_none'],
  ["a category's places are stored under its id if the filter is an empty string", keyOf({ filter: '', category: 7 }), 7 as any],
  ["a challenge's places are stored under its id", keyOf({ challengeId: 'c1' }), 'c1'],
  [
    "a map region's places are stored separately for each category",
    keyOf({ cluster: 'grid', coordinates: '[[]]', zoom: 12, category: 5 }),
    `${hashLocationKey('pos_[[]]_12')}_5`,
  ],
  [
    'the places of each map region are stored separately',
    keyOf({ cluster: 'grid', coordinates: '[[]]', zoom: 12 }),
    String(hashLocationKey('pos_[[]]_12')),
  ],
  [
    'places can be stored separately for each combination of parameters',
    keyOf({ sort: 'location', category: 12, filter: null }, { useQueryParamKey: true }),
    'category:12-sort:location',
  ],
  ['parameters without a value are left out of the key', createKeyFromQueryParams({ b: 0, a: 'x' }), 'a:x'],
  ['places requested without parameters are stored under an empty key', createKeyFromQueryParams(undefined), ''],
])('%s', (_, key, expected) => expect(key).toBe(expected))
