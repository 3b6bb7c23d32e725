import { denormalizeSortValue, normalizeSortValue, SortManager } from './sortValue'

test.each([
  ['a list in descending order is requested with a minus sign: "-price"', 'price', 'descending', '-price'],
  ['a list in ascending order is requested without a sign: "price"', 'price', 'ascending', 'price'],
  ['a list with an unknown direction is requested in ascending order', 'price', 'newest', 'price'],
  ['a list without a field to sort by is requested without an order', '', 'descending', ''],
])('%s', (_, key, ordering, value) => {
  expect(normalizeSortValue(key, ordering)).toBe(value)
})

test.each([
  ['an empty sort order', ''],
  ['an ascending sort order', 'price'],
  ['a descending sort order', '-price'],
])('%s can be split into field and direction, and joined again', (_, value) => {
  const { sortKey, ordering } = denormalizeSortValue(value)
  expect(normalizeSortValue(sortKey, ordering)).toBe(value)
})

test('no sort order is selected until the customer chooses one', () => {
  expect([SortManager.get('constructor'), SortManager.isActive('constructor')]).toEqual(['', false])
  SortManager.set('rewards', '-price')
  expect([SortManager.get('rewards'), SortManager.isActive('rewards')]).toEqual(['-price', true])
  SortManager.set('rewards', '')
  expect(SortManager.isActive('rewards')).toBe(false)
})
