import { dev } from '@app/device/dev'
import { getMarkerImage, getZindex } from './markers'
import { resolveInitialRegion } from './useMapView'

const vienna = { latitude: 48.2, longitude: 16.4 }
const graz = { latitude: 47.1, longitude: 15.4 }
const narrow = { latitudeDelta: 0.01, longitudeDelta: 0.01 }
const fallback = { latitude: 45.8, longitude: 16, latitudeDelta: 0.1, longitudeDelta: 0.1 }

test.each([
  ['at a fallback region if it has no markers', { markers: [] }, fallback],
  ['at the first marker', { markers: [graz] }, { ...graz, ...narrow }],
  ['at its initial region instead of the first marker', { markers: [graz], initialRegion: vienna }, { ...vienna, ...narrow }],
  [
    'at the zoom level of its initial region',
    { markers: [], initialRegion: { ...vienna, latitudeDelta: 2 } },
    { ...vienna, ...narrow, latitudeDelta: 2 },
  ],
])('the map opens %s', async (_, props, region) => {
  expect(await resolveInitialRegion(props)).toEqual(region)
})

test('the map opens even if the customer refuses to share their position', async () => {
  dev.position.fail = true
  expect(await resolveInitialRegion({ markers: [], initialRegion: vienna, focusUserLocation: true })).toEqual(fallback)
})

test('only the pressed marker looks selected, even if the markers have no place id', () => {
  const markers = [vienna, graz]
  const look = { selectedMarker: graz, markerImage: { uri: 'light' }, selectedMarkerImage: { uri: 'dark' } }
  expect(markers.map(marker => getMarkerImage(marker, look))).toEqual([{ uri: 'light' }, { uri: 'dark' }])
  expect(markers.map((marker, i) => getZindex(marker, i, { ...look, markers }))).toEqual([0, 2])
  expect(getMarkerImage({ ...graz, icon: 'own' }, look)).toEqual({ uri: 'own' })
})
