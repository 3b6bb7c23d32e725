import { dev } from '@app/device/dev'
import { render } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import MarkerMapScreen from './MarkerMapScreen'

jest.mock('brivola.application/app/maps/MapView', () => ({ MapView: () => null }))

const place = { latitude: 48.2, longitude: 16.37, latitudeDelta: 0.01, longitudeDelta: 0.01 }

test.each([
  ['to the address of a place', 'Wollzeile 14', 'geo:48.2,16.37?q=Wollzeile 14'],
  ['to the position of a place without an address', undefined, 'geo:48.2,16.37?q=48.2,16.37'],
])('directions lead %s', (_, title, address) => {
  dev.reset()
  const setOptions = jest.fn()
  const props: any = { navigation: { setOptions }, route: { params: { title: 'Jazz', marker: { ...place, title } } } }
  render(<MarkerMapScreen {...props} />)
  const button: ReactElement<{ action: { handler: () => void } }> = setOptions.mock.lastCall[0].headerRight()
  button.props.action.handler()
  expect(dev.links.opened).toEqual([address])
})
