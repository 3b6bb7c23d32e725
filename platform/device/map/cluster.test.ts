import { cluster } from './cluster'

const places = [
  { id: 1, latitude: 48.2, longitude: 16.37 },
  { id: 2, latitude: 48.2005, longitude: 16.3705 },
  { id: 3, latitude: 48.25, longitude: 16.42 },
  { id: 4, latitude: 47.07, longitude: 15.43 },
]
const options = { radius: 10, extent: 128, width: 400 }
const groups = (degrees: number) =>
  cluster(places, { latitude: 48.2, longitude: 16.37, latitudeDelta: degrees, longitudeDelta: degrees }, options)
    .map(({ points }) => points.map(place => place.id).sort())
    .sort()

test('groups what would overlap, leaves out what is far away', () => {
  expect(groups(0.002)).toEqual([[1], [2]])
  expect(groups(0.2)).toEqual([[1, 2], [3]])
  expect(groups(60)).toEqual([[1, 2, 3, 4]])
})
