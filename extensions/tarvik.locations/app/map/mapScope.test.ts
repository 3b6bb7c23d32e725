import { PLACES_OVERVIEW_SCHEMA } from '../names'
import { getCmsCollectionKey } from '../state/collectionKeys'
import { getZoomLevel, gridQuery, needsReload, ringAround } from './mapScope'
import { startRegion } from './startRegion'

const width = 400
const start = startRegion()
const scope = { region: start, zoom: 12 }

test.each([
  [Number.NaN, 2],
  [60, 6],
  [(360 * width) / 256 / 2 ** 7.5, 7],
  [0.2, 12],
  [(360 * width) / 256 / 2 ** 12.5, 13],
  [(360 * width) / 256 / 2 ** 16.5, 18],
])('a region of %d degrees has the zoom level %d', (longitudeDelta, level) => {
  expect(getZoomLevel({ ...start, longitudeDelta }, width)).toBe(level)
})

test('places are requested for more than the visible region, and stored separately for each region', () => {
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

test('a region never extends beyond the poles or the date line', () => {
  const [[west, north]] = ringAround({ latitude: 90.2, longitude: -180, latitudeDelta: 0.1, longitudeDelta: 0.2 }, 1) as any
  expect([west, north]).toEqual([-179, 89])
})

test.each([
  [0.001, true],
  [-0.1, false],
  [-0.25, true],
])('after the map was moved %d degrees to the north, the places are loaded again: %s', (degrees, expected) => {
  expect(needsReload(scope, { ...start, latitude: start.latitude + degrees }, width)).toBe(expected)
})
