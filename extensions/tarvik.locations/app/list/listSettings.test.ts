import { listSettingsOf } from './listSettings'
import { placeQuery } from './placeOrder'

const position = { coords: { latitude: 48.3, longitude: 14.29 } }

test.each([
  ['nearest first', { sortField: 'location', sortOrder: 'ascending', position }, { sort: 'location', point: '14.29,48.3' }],
  ['farthest first', { sortField: 'location', sortOrder: 'descending', position }, { sort: '-location', point: '14.29,48.3' }],
  [
    'sorted by name if the position is unknown',
    { sortField: 'location', sortOrder: 'descending', position: null },
    { sort: 'name' },
  ],
  ['sorted by any other field', { sortField: 'name', sortOrder: 'descending', position }, { sort: '-name' }],
  ['that match a search', { search: 'nord' }, { search: 'nord' }],
])('requests places %s', (_, options, expected) => {
  expect(placeQuery({ category: 12 }, { pagination: 20, ...options })).toEqual({ category: 12, limit: 20, ...expected })
})

test('empty settings get their defaults, and a link’s parameters override the shortcut’s settings', () => {
  const settings = { sortField: '', pagination: 0, showMapView: 'no', enableSearch: 'no', categoryId: 10 }
  expect(listSettingsOf(settings, { enableSearch: 'yes', categoryId: 12, title: 'Nearby' })).toEqual({
    ...listSettingsOf(),
    showMapView: 'no',
    enableSearch: 'yes',
    categoryId: 12,
  })
})
