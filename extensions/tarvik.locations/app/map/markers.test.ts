import { markerAtPress } from 'brivola.application/app/maps/markers'
import { badgeSize, badgeText, createMarkersFromPlaces } from './markers'
import { regionAround } from './startRegion'

test.each([
  ['1 place', '1', 1],
  ['10 places', '10', 10],
  ['11 to 25 places', '10+', 11],
  ['26 to 50 places', '25+', 26],
  ['51 to 100 places', '50+', 100],
  ['101 to 250 places', '100+', 101],
  ['251 to 500 places', '250+', 300],
  ['501 to 1000 places', '500+', 1000],
  ['more than 1000 places', '1000+', 1001],
])('a cluster of %s from the server is labelled "%s"', (_, label, count) => {
  expect(badgeText(count)).toBe(label)
})

test.each([
  ['1 place', '1', 1],
  ['10 places', '10', 10],
  ['11 to 25 places', '10+', 11],
  ['26 to 50 places', '25+', 26],
  ['51 to 100 places', '50+', 100],
  ['101 places', '100+', 101],
  ['300 places', '100+', 300],
  ['1000 places', '100+', 1000],
  ['1001 places', '100+', 1001],
])('a cluster of %s is labelled "%s" if the highest label is "100+"', (_, label, count) => {
  expect(badgeText(count, 100)).toBe(label)
})

test.each([
  ['the smallest cluster has the smallest badge', 2, 30, 12],
  ['a cluster of 10 places has a larger badge than one of 2', 10, 33, 13],
  ['a cluster of 50 places has a badge with the largest text', 50, 45, 18],
  ['a cluster of 100 places has the largest badge', 100, 60, 18],
  ['a cluster of 500 places has no larger badge than one of 100', 500, 60, 18],
])('%s', (_, count, side, text) => {
  expect(badgeSize(count)).toMatchObject({ side, text })
})

test('a place only gets a marker if it has a position and an id, but a cluster of places needs no id', () => {
  const at = (lng: number, lat: number) => ({ coord: { lng, lat } })
  const places = [{ id: 1, ...at(16, 48) }, { id: 2, ...at(0, 48) }, { id: 3 }, { ...at(16, 48) }, { ...at(16, 47), count: 1 }]
  expect(createMarkersFromPlaces(places as any).map(({ placeId, count }) => [placeId, count])).toEqual([
    [1, undefined],
    [undefined, 1],
  ])
})

test('if a café has a mistyped position, the map still begins with the others', () => {
  const at = (id: number, lng: number, lat: number) => ({ id, coord: { lng, lat } })
  const places = [at(1, 16, 48), at(2, 16, 47), at(3, 16, 4812), at(4, 1612, 48)]
  expect(regionAround(createMarkersFromPlaces(places as any))).toMatchObject({ latitude: 47.5, longitude: 16 })
})

test('if two places have the same position, a second tap selects the other one', () => {
  const markers = [1, 2, 3].map(placeId => ({ placeId, latitude: placeId === 3 ? 1 : 48, longitude: 16, icon: null }))
  const [first, second] = markers as [any, any]
  expect(markerAtPress(markers, second).placeId).toBe(2)
  expect(markerAtPress(markers, second, 2).placeId).toBe(1)
  expect(markerAtPress(markers, first, 1).placeId).toBe(2)
})
