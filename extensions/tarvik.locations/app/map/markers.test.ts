import { badgeSize, badgeText, createMarkersFromPlaces } from './markers'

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
