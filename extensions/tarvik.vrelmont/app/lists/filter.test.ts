import { type FilterItem, parseFilterDefinition, withCmsOptions } from './filterDefinition'
import { generateFilterKey, generateFilterQuery } from './filterKey'
import { initializeFilterValues, normalizeFilterValues, updatedFilterValue } from './filterValues'

const options = ['a', 'b', 'c'].map(value => ({ value, name: value.toUpperCase() }))
const category: FilterItem = { attribute: 'category', type: 'multi-select', options }

test.each([
  ['', 'filter_none'],
  ['{}', 'filter_none'],
  ['null', 'filter_none'],
  ['5', 'filter_none'],
  ['[]', 'filter_none'],
  ['no JSON', 'filter_none'],
  ['{"b":true,"a":"x y"}', 'b_true-a_x y'],
  ['{"category":["a","b"],"in_shop":true,"q":"red"}', 'category_a,b-in_shop_true-q_red'],
])('the filter %s is kept under "%s"', (values, key) => {
  expect(generateFilterKey(values)).toBe(key)
})

test('lists filtered by different ranges keep their results apart', () => {
  expect(generateFilterKey('{"price":{"min":"1"}}')).not.toBe(generateFilterKey('{"price":{"min":"2"}}'))
})

test('tapping an option again takes it out, and the order of choosing is kept', () => {
  const chosen = [1, 0, 1, 2].reduce((value, index) => updatedFilterValue(category, value, options[index]), [])
  expect(normalizeFilterValues([category], { category: chosen })).toBe('{"category":["a","c"]}')
})

test.each([
  [{ attribute: 'q', type: 'text', default: 'x', visible: false }, '{"q":"x"}'],
  [{ ...category, default: 'custom_user_field.city' }, '{"category":["b"]}'],
  [{ ...category, default: 'custom_user_field.name' }, '{}'],
  [{ attribute: 'shop', type: 'radio', default: 'subclient_relationship.shop' }, '{"shop":7}'],
  [{ attribute: 'price', type: 'range', default: { min: '0', max: '' } }, '{"price":{"min":"0"}}'],
  [{ attribute: 'price', type: 'range', default: 'cheap' }, '{}'],
  [{ attribute: 'size', type: 'text', default: 0 }, '{"size":0}'],
  [{ attribute: 'x', type: 'slider', default: 1 }, '{}'],
])('%j starts as %s', (item: FilterItem, text) => {
  const customer = { user: { id: 1, custom_fields: [{ key: 'city', value: 'b' }] }, shopCustomerRelationships: [{ shop: 7 }] }
  expect(normalizeFilterValues([item], initializeFilterValues([item], customer))).toBe(text)
})

test('defaults become a query without those that only the customer’s profile can tell', () => {
  const items = [
    { ...category, default: 'b' },
    { attribute: 'city', type: 'text', default: 'custom_user_field.city' },
    { attribute: 'price', type: 'range', default: { min: '1', max: '' } },
  ]
  expect(generateFilterQuery(items)).toBe('{"category":["b"],"price":["1",""]}')
})

test('an item takes its choices from the field of a model, and the others stay when there is none', () => {
  const item = { attribute: 'cms.recipes.kind', type: 'multi-select' }
  const models = [{ key: 'recipes', definition: { fields: [{ key: 'kind', type: 'select' as const, name: 'Kind', options }] } }]
  expect(withCmsOptions([item, { ...item, attribute: 'cms.books.kind' }], models)).toEqual([
    { ...item, label: 'Kind', options },
    { ...item, attribute: 'cms.books.kind' },
  ])
})

test('of a filter that somebody has written by hand, what makes sense counts', () => {
  const taste = { attribute: 'bounty.taste', type: 'radio', options: [{ value: 1, name: 'Sweet' }] }
  const filters = [null, {}, { type: 'text' }, { ...taste, label: null, options: [null, { value: 2 }, ...taste.options] }]
  expect(parseFilterDefinition(JSON.stringify({ filters, settings: 'none' }))).toEqual({ filters: [taste], settings: {} })
  expect(parseFilterDefinition('{ "filters": {} }')).toBeNull()
})
