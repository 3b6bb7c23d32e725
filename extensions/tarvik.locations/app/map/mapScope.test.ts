import { PLACES_OVERVIEW_SCHEMA } from '../names'
import { getCmsCollectionKey } from '../state/collectionKeys'
import { getZoomLevel, gridQuery, needsReload, ringAround } from './mapScope'
import { startRegion } from './startRegion'

const width = 400
const start = startRegion()
const scope = { region: start, zoom: 12 }

test.each([
  ['a region of unknown size has the zoom level 2', Number.NaN, 2],
  ['a region as large as a continent has the zoom level 6', 60, 6],
  ['a zoomed-out map requests a lower zoom level, for larger clusters', (360 * width) / 256 / 2 ** 7.5, 7],
  ['a region of 0.2 degrees has the zoom level 12', 0.2, 12],
  ['a region of 0.1 degrees has the zoom level 13', (360 * width) / 256 / 2 ** 12.5, 13],
  ['a zoomed-in map requests a higher zoom level, for smaller clusters', (360 * width) / 256 / 2 ** 16.5, 18],
])('%s', (_, longitudeDelta, level) => {
  expect(getZoomLevel({ ...start, longitudeDelta }, width)).toBe(level)
})

test('the map also loads places just outside the visible region', () => {
  const query = gridQuery(scope)
  expect(query).toEqual({
    gridSize: 256,
    cluster: 'grid',
    zoom: 12,
    coordinates: '[[[16.136,48.455],[16.636,48.455],[16.636,47.955],[16.136,47.955],[16.136,48.455]]]',
  })
  const meta = { schema: PLACES_OVERVIEW_SCHEMA, params: { query } }
  expect(getCmsCollectionKey({ meta } as any)).toBe('1918493432')
})

test.each([
  ['a category', { category: 5 }],
  ['a category whose id is a text', { category: '5' }],
  ['a filter', { filter: '{"roastery":true}' }],
])('the groups on the map only contain places of %s', (_, choice) => {
  const keyOf = (query: object) => getCmsCollectionKey({ meta: { schema: PLACES_OVERVIEW_SCHEMA, params: { query } } } as any)
  expect(gridQuery(scope, choice)).toMatchObject(choice)
  expect(keyOf(gridQuery(scope, choice))).not.toBe(keyOf(gridQuery(scope)))
})

test('a region never extends beyond the poles or the date line', () => {
  const [[west, north]] = ringAround({ latitude: 90.2, longitude: -180, latitudeDelta: 0.1, longitudeDelta: 0.2 }, 1) as any
  expect([west, north]).toEqual([-179, 89])
})

test.each([
  ['moving the map even a little to the north loads the places again', 0.001, true],
  ["moving the map a little to the south doesn't load the places again", -0.1, false],
  ['moving the map far to the south loads the places again', -0.25, true],
])('%s', (_, degrees, expected) => {
  expect(needsReload(scope, { ...start, latitude: start.latitude + degrees }, width)).toBe(expected)
})
