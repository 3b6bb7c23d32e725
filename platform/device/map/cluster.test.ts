import { createClusters } from './cluster'

const places = [
  { id: 1, latitude: 48.2, longitude: 16.37 },
  { id: 2, latitude: 48.2005, longitude: 16.3705 },
  { id: 3, latitude: 48.25, longitude: 16.42 },
  { id: 4, latitude: 47.07, longitude: 15.43 },
]
const width = 400
const clusters = createClusters(places, { radius: 10, extent: 128 })
const region = (degrees: number) => ({ latitude: 48.2, longitude: 16.37, latitudeDelta: degrees, longitudeDelta: degrees })
const counts = (degrees: number) =>
  clusters
    .within(region(degrees), width)
    .map(({ count }) => count)
    .sort()

test('places that would overlap on the map are shown as a group', () => {
  expect(counts(0.002)).toEqual([1, 1])
  expect(counts(0.2)).toEqual([1, 2])
  expect(counts(60)).toEqual([4])
})

test('zooming to a group of places on the map splits the group', () => {
  const group = clusters.within(region(60), width)[0]!
  const closer = clusters.regionOf(group as Parameters<typeof clusters.regionOf>[0], region(60), width)
  expect(closer.longitudeDelta).toBeLessThan(60)
  expect(clusters.within(closer, width).length).toBeGreaterThan(1)
})
