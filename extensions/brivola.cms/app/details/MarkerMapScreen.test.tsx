import { dev } from '@app/device/dev'
import { render } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import MarkerMapScreen from './MarkerMapScreen'

jest.mock('brivola.application/app/maps/MapView', () => ({ MapView: () => null }))

const place = { latitude: 48.2, longitude: 16.37, latitudeDelta: 0.01, longitudeDelta: 0.01 }

test.each([
  ['an address', 'Wollzeile 14', 'Wollzeile 14'],
  ['a position', undefined, '48.2,16.37'],
])('the button for directions leads to %s', (_, title, target) => {
  dev.reset()
  const setOptions = jest.fn()
  const props: any = { navigation: { setOptions }, route: { params: { title: 'Jazz', marker: { ...place, title } } } }
  render(<MarkerMapScreen {...props} />)
  const button: ReactElement<{ action: { handler: () => void } }> = setOptions.mock.lastCall[0].headerRight()
  button.props.action.handler()
  expect(dev.links.opened).toEqual([`geo:48.2,16.37?q=${target}`])
})
