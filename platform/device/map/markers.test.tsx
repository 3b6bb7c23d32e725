import { act, render } from '@testing-library/react-native'
import { AccessibilityInfo, Image } from 'react-native'
import type { Pin } from './dev'
import { NativeMap } from './index'

jest.mock('react-native-maps', () => {
  const { View } = require('react-native')
  return { __esModule: true, default: View, Marker: View }
})

const place = { latitude: 48.2, longitude: 16.37 }

/** Draws a map with a single pin, and returns its marker and picture. */
function draw(pin: Partial<Pin>) {
  const region = { ...place, latitudeDelta: 1, longitudeDelta: 1 }
  const { getByTestId } = render(<NativeMap initialRegion={region} pins={[{ key: '1', ...place, ...pin }]} />)
  const marker = getByTestId('map.pin.1')
  return { marker, picture: () => marker.findByType(Image).props }
}

test("on iPhones, a pin's picture is rendered inside its marker, and its bottom edge points at the place", () => {
  const image = { uri: 'https://dorva.example/pin.png' }
  const { marker, picture } = draw({ image })
  expect(marker.props.image).toBeUndefined()
  expect(picture().source).toEqual(image)
  expect(marker.props.centerOffset).toEqual({ x: 0, y: -picture().style.height / 2 })
})

test("a place whose own picture can't be loaded stays visible on the map", () => {
  const { picture } = draw({ image: { uri: 'https://dorva.example/deleted.png' }, fallbackImage: { uri: 'usual' } })
  act(() => picture().onError())
  expect(picture().source).toEqual({ uri: 'usual' })
})

test("screen readers, which ignore a marker's label, say the names of places", async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true)
  const { marker } = draw({ label: 'Dorva Mitte' })
  // Everybody else would see the title above a pressed pin.
  expect(marker.props.title).toBeUndefined()
  await act(async () => {})
  expect(marker.props.title).toBe('Dorva Mitte')
})
