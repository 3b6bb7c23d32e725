import { denormalizeSortValue, normalizeSortValue, SortManager } from './sortValue'

test.each([
  ['price', 'descending', '-price'],
  ['price', 'ascending', 'price'],
  ['price', 'newest', 'price'],
  ['', 'descending', ''],
])('sorting by "%s", %s, requests "%s"', (key, ordering, value) => {
  expect(normalizeSortValue(key, ordering)).toBe(value)
})

test.each(['', 'price', '-price'])('the sort value "%s" can be split into field and direction, and joined again', value => {
  const { sortKey, ordering } = denormalizeSortValue(value)
  expect(normalizeSortValue(sortKey, ordering)).toBe(value)
})

test('no sort order is selected until the customer chooses one, even for a list named "constructor"', () => {
  expect([SortManager.get('constructor'), SortManager.isActive('constructor')]).toEqual(['', false])
  SortManager.set('rewards', '-price')
  expect([SortManager.get('rewards'), SortManager.isActive('rewards')]).toEqual(['-price', true])
  SortManager.set('rewards', '')
  expect(SortManager.isActive('rewards')).toBe(false)
})
