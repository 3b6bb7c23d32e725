import { badgeSize, badgeText, createMarkersFromPlaces, markerAtPress } from './markers'

test.each([
  [1, '1', '1'],
  [10, '10', '10'],
  [11, '10+', '10+'],
  [26, '25+', '25+'],
  [100, '50+', '50+'],
  [101, '100+', '100+'],
  [300, '250+', '100+'],
  [1000, '500+', '100+'],
  [1001, '1000+', '100+'],
])('a group of %d reads "%s", and "%s" where the map groups by itself', (count, text, shortText) => {
  expect([badgeText(count), badgeText(count, 100)]).toEqual([text, shortText])
})

test.each([
  [2, 30, 12],
  [10, 33, 13],
  [50, 45, 18],
  [100, 60, 18],
  [500, 60, 18],
])('a badge for %d is %d wide with text of %d', (count, side, text) => {
  expect(badgeSize(count)).toMatchObject({ side, text })
})

test('marks places with a position, and groups without an id', () => {
  const at = (lng: number, lat: number) => ({ coord: { lng, lat } })
  const places = [{ id: 1, ...at(16, 48) }, { id: 2, ...at(0, 48) }, { id: 3 }, { ...at(16, 48) }, { ...at(16, 47), count: 1 }]
  expect(createMarkersFromPlaces(places as any).map(({ placeId, count }) => [placeId, count])).toEqual([
    [1, undefined],
    [undefined, 1],
  ])
})

test('of two places at one spot a second press takes the other', () => {
  const markers = [1, 2, 3].map(placeId => ({ placeId, latitude: placeId === 3 ? 1 : 48, longitude: 16, icon: null }))
  const [first, second] = markers as [any, any]
  expect(markerAtPress(markers, second).placeId).toBe(2)
  expect(markerAtPress(markers, second, 2).placeId).toBe(1)
  expect(markerAtPress(markers, first, 1).placeId).toBe(2)
})
