import { listSettingsOf } from './listSettings'
import { placeQuery } from './placeOrder'

const position = { coords: { latitude: 48.3, longitude: 14.29 } }

test.each([
  [
    'places can be requested by distance, nearest first',
    { sortField: 'location', sortOrder: 'ascending', position },
    { sort: 'location', point: '14.29,48.3' },
  ],
  [
    'places can be requested by distance, farthest first',
    { sortField: 'location', sortOrder: 'descending', position },
    { sort: '-location', point: '14.29,48.3' },
  ],
  [
    'places are requested by name if the position is unknown',
    { sortField: 'location', sortOrder: 'descending', position: null },
    { sort: 'name' },
  ],
  [
    'places can be requested by name, in descending order',
    { sortField: 'name', sortOrder: 'descending', position },
    { sort: '-name' },
  ],
  ['a search requests only the places that match', { search: 'nord' }, { search: 'nord' }],
])('%s', (_, options, expected) => {
  expect(placeQuery({ category: 12 }, { pagination: 20, ...options })).toEqual({ category: 12, limit: 20, ...expected })
})

test('empty settings of a list get their default values', () => {
  const settings = { sortField: '', pagination: 0, showMapView: 'no' }
  expect(listSettingsOf(settings)).toEqual({ ...listSettingsOf(), showMapView: 'no' })
})

test.each(['categoryId', 'parentCategoryId'])('the parameters of a link, such as "%s", override the settings of a list', name => {
  const settings = { showMapView: 'no', enableSearch: 'no', categoryId: 10 }
  expect(listSettingsOf(settings, { enableSearch: 'yes', [name]: 12, title: 'Nearby' })).toEqual({
    ...listSettingsOf(),
    showMapView: 'no',
    enableSearch: 'yes',
    categoryId: 12,
  })
})
