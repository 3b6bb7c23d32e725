import { fireEvent, render, screen } from '@testing-library/react-native'
import { ClusterMapView } from './ClusterMapView'

const at = (placeId: number, longitude: number) => ({ placeId, name: `Café ${placeId}`, latitude: 48.2, longitude, icon: null })
const region = { latitude: 48.2, longitude: 16.4, latitudeDelta: 5, longitudeDelta: 5 }

// Like an iPhone, the fake map doesn't report the new region.
test('a pressed group of places splits', async () => {
  await render(
    <ClusterMapView isClustered initialRegion={region} markers={[at(1, 16.39), at(2, 16.41)]} onMarkerPressed={jest.fn()} />,
  )
  await fireEvent.press(screen.getByRole('button'))
  expect(screen.getAllByRole('button').map(pin => pin.props.accessibilityLabel)).toEqual(['Café 1', 'Café 2'])
})
