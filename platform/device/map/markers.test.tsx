import { render } from '@testing-library/react-native'
import { Image } from 'react-native'
import { NativeMap } from './index'

jest.mock('react-native-maps', () => {
  const { View } = require('react-native')
  return { __esModule: true, default: View, Marker: View }
})

test("on iPhones, a pin's picture is rendered inside its marker, and its bottom edge points at the place", () => {
  const place = { latitude: 48.2, longitude: 16.37 }
  const pins = [{ key: '1', ...place, image: { uri: 'https://dorva.example/pin.png' } }]
  const { getByTestId } = render(<NativeMap initialRegion={{ ...place, latitudeDelta: 1, longitudeDelta: 1 }} pins={pins} />)
  const marker = getByTestId('map.pin.1')
  const picture = marker.findByType(Image)
  expect(marker.props.image).toBeUndefined()
  expect(picture.props.source).toEqual(pins[0]!.image)
  expect(marker.props.centerOffset).toEqual({ x: 0, y: -picture.props.style.height / 2 })
})
