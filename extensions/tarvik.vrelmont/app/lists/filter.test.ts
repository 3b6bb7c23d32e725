import { type FilterItem, parseFilterDefinition, withCmsOptions } from './filterDefinition'
import { generateFilterKey, generateFilterQuery } from './filterKey'
import { initializeFilterValues, normalizeFilterValues, updatedFilterValue } from './filterValues'

const options = ['a', 'b', 'c'].map(value => ({ value, name: value.toUpperCase() }))
const category: FilterItem = { attribute: 'category', type: 'multi-select', options }

test.each([
  ['results without a filter are stored under "filter_none"', '', 'filter_none'],
  ['results of an empty filter are stored under "filter_none"', '{}', 'filter_none'],
  ['null in place of a filter counts as no filter', 'null', 'filter_none'],
  ['a number in place of a filter counts as no filter', '5', 'filter_none'],
  ['an empty array in place of a filter counts as no filter', '[]', 'filter_none'],
  ['an unreadable filter counts as no filter', 'no JSON', 'filter_none'],
  ['results are stored separately for each value of a filter', '{"b":true,"a":"x y"}', 'b_true-a_x y'],
  [
    'results are stored separately for each selection in a multiple choice',
    '{"category":["a","b"],"in_shop":true,"q":"red"}',
    'category_a,b-in_shop_true-q_red',
  ],
])('%s', (_, values, key) => {
  expect(generateFilterKey(values)).toBe(key)
})

test('lists that are filtered by different price ranges are stored separately', () => {
  expect(generateFilterKey('{"price":{"min":"1"}}')).not.toBe(generateFilterKey('{"price":{"min":"2"}}'))
})

test('pressing a selected option deselects it, and the others keep their order', () => {
  const chosen = [1, 0, 1, 2].reduce((value, index) => updatedFilterValue(category, value, options[index]), [])
  expect(normalizeFilterValues([category], { category: chosen })).toBe('{"category":["a","c"]}')
})

test.each([
  ['a hidden filter starts with its default value', { attribute: 'q', type: 'text', default: 'x', visible: false }, '{"q":"x"}'],
  [
    "a filter can start with an answer from the customer's profile",
    { ...category, default: 'custom_user_field.city' },
    '{"category":["b"]}',
  ],
  [
    "a filter can start with the customer's favourite shop",
    { attribute: 'shop', type: 'radio', default: 'custom_user_field.favourite' },
    '{"shop":12}',
  ],
  ["a filter starts empty if the customer's profile lacks the answer", { ...category, default: 'custom_user_field.name' }, '{}'],
  [
    "a filter can start with the customer's shop",
    { attribute: 'shop', type: 'radio', default: 'subclient_relationship.shop' },
    '{"shop":7}',
  ],
  [
    'a price range can start without a maximum',
    { attribute: 'price', type: 'range', default: { min: '0', max: '' } },
    '{"price":{"min":"0"}}',
  ],
  ['a price range starts empty if its default is invalid', { attribute: 'price', type: 'range', default: 'cheap' }, '{}'],
  ['a filter can start with the value 0', { attribute: 'size', type: 'text', default: 0 }, '{"size":0}'],
  ['a filter of an unknown type is ignored', { attribute: 'x', type: 'slider', default: 1 }, '{}'],
])('%s', (_, item: FilterItem, text) => {
  const custom_fields = [
    { key: 'city', value: 'b' },
    { key: 'favourite', value: { id: 12, name: 'Mitte' } },
  ]
  const customer = { user: { id: 1, custom_fields }, shopCustomerRelationships: [{ shop: 7 }] }
  expect(normalizeFilterValues([item], initializeFilterValues([item], customer))).toBe(text)
})

test("the default query contains no values from the customer's profile", () => {
  const items = [
    { ...category, default: 'b' },
    { attribute: 'city', type: 'text', default: 'custom_user_field.city' },
    { attribute: 'price', type: 'range', default: { min: '1', max: '' } },
  ]
  expect(generateFilterQuery(items)).toBe('{"category":["b"],"price":["1",""]}')
})

test("a filter's options come from the matching field in the CMS", () => {
  const item = { attribute: 'cms.recipes.kind', type: 'multi-select' }
  const models = [{ key: 'recipes', definition: { fields: [{ key: 'kind', type: 'select' as const, name: 'Kind', options }] } }]
  expect(withCmsOptions([item, { ...item, attribute: 'cms.books.kind' }], models)).toEqual([
    { ...item, label: 'Kind', options },
    { ...item, attribute: 'cms.books.kind' },
  ])
})

test('invalid parts of a filter definition are ignored', () => {
  const taste = { attribute: 'bounty.taste', type: 'radio', options: [{ value: 1, name: 'Sweet' }] }
  const filters = [null, {}, { type: 'text' }, { ...taste, label: null, options: [null, { value: 2 }, ...taste.options] }]
  expect(parseFilterDefinition(JSON.stringify({ filters, settings: 'none' }))).toEqual({ filters: [taste], settings: {} })
  expect(parseFilterDefinition('{ "filters": {} }')).toBeNull()
})
