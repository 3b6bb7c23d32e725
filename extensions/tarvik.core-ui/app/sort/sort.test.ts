import { denormalizeSortValue, normalizeSortValue, SortManager } from './sortValue'

test.each([
  ['price', 'descending', '-price'],
  ['price', 'ascending', 'price'],
  ['price', 'newest', 'price'],
  ['', 'descending', ''],
])('sorting by "%s", %s, is asked for as "%s"', (key, ordering, value) => {
  expect(normalizeSortValue(key, ordering)).toBe(value)
})

test.each(['', 'price', '-price'])('"%s" is the same after it was split', value => {
  const { sortKey, ordering } = denormalizeSortValue(value)
  expect(normalizeSortValue(sortKey, ordering)).toBe(value)
})

test('a list keeps the order chosen for it, whatever its name', () => {
  expect([SortManager.get('constructor'), SortManager.isActive('constructor')]).toEqual(['', false])
  SortManager.set('rewards', '-price')
  expect([SortManager.get('rewards'), SortManager.isActive('rewards')]).toEqual(['-price', true])
  SortManager.set('rewards', '')
  expect(SortManager.isActive('rewards')).toBe(false)
})
