import { dev } from '@app/device/dev'
import { renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { markerAtPress } from './markers'
import { readPosition, regionAround } from './positions'
import { resolveInitialRegion } from './useInitialRegion'
import { useMarkerImages } from './useMarkerImages'
import { usePins } from './usePins'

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

test.each<[string, unknown, unknown, object | undefined]>([
  ['coordinates can be numbers', 48.2, 16.4, vienna],
  ['coordinates can be texts', '48.2', '16.4', vienna],
  ['a place without coordinates has no position', undefined, null, undefined],
  ['a place with empty coordinates has no position', '', '', undefined],
  ['0 counts as missing, because some servers send it for unknown coordinates', 48.2, 0, undefined],
  ['coordinates with a comma have no position, because it would be wrong', '48,2', '16,4', undefined],
  ['a latitude without its decimal point has no position', 482, 16.4, undefined],
  ['a longitude without its decimal point has no position', 48.2, '1640', undefined],
])('%s', (_, latitude, longitude, position) => expect(readPosition(latitude, longitude)).toEqual(position))

const at = (latitude: number, longitude: number) => ({ latitude, longitude })

test.each([
  ['the surroundings of a single place', [at(48.2, 16.4)], [48.2, 16.4, 0.015, 0.015]],
  ['all places, even if most are at the same position', [at(48, 16), at(48, 16), at(48.2, 16.4)], [48.1, 16.2, 0.3, 0.6]],
  ['all places, even if one is exactly east of the other', [at(48, 16), at(48, 17)], [48, 16.5, 0.015, 1.5]],
  ['the streets around two places in the same building', [at(48, 16), at(48.0001, 16.0001)], [48.00005, 16.00005, 0.005, 0.005]],
  ['at most half of the earth, because iPhones refuse more', [at(48, -120), at(48, 140)], [48, 10, 0.015, 180]],
])('the map begins with %s', (_, places, expected) => {
  expect(Object.values(regionAround(places)).map(number => Number(number.toFixed(6)))).toEqual(expected)
})

describe('if three places have the same position', () => {
  const markers = ['1', '2', '3', 'elsewhere'].map(placeId => ({ placeId, ...(placeId === 'elsewhere' ? graz : vienna) }))
  const [first, second, third, elsewhere] = markers as [any, any, any, any]

  test.each([
    ['on phones, which may always report the same pin, each press selects the next place', false, [third, third, third, third]],
    ['in browsers, where the selected pin is on top, each press selects the next place', true, [first, first, second, third]],
  ])('%s', (_, browser, presses) => {
    globalThis.devDevice = { platform: { browser } }
    let selected: any
    const shown = presses.map(pressed => (selected = markerAtPress(markers, pressed, selected)))
    expect(shown).toEqual([first, second, third, first])
    expect(markerAtPress(markers, elsewhere, selected)).toBe(elsewhere)
  })

  test('in browsers, the keyboard can select each of them directly', () => {
    globalThis.devDevice = { platform: { browser: true } }
    expect(markerAtPress(markers, third, first)).toBe(third)
  })
})

test("only the selected pin has the picture for it, and a place's own picture may replace both", () => {
  // Some servers send ids as numbers here and as texts there.
  const selectedMarker = { placeId: '2', ...graz }
  const markers = [1, 2, 3].map(placeId => ({ placeId, ...graz, icon: placeId === 3 ? 'http://dorva.example/3.png' : null }))
  startStore().setSettings({
    locations: { marker_image: 'http://dorva.example/light.png', selected_marker_image: 'http://dorva.example/dark.png' },
  })
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>
  const { result } = renderHook(() => usePins({ markers, selectedMarker, ...useMarkerImages() }), { wrapper })
  // Phones can't load plain http.
  const picture = (name: string) => ({ uri: `https://dorva.example/${name}.png` })
  expect(markers.map(result.current)).toMatchObject([
    { image: picture('light'), zIndex: 0 },
    { image: picture('dark'), zIndex: 1 },
    { image: picture('3'), fallbackImage: picture('light') },
  ])
})
