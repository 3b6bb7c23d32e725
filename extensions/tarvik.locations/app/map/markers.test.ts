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
])('a cluster of %d places is labelled "%s" if the server has formed it, and "%s" if the app has', (count, text, shortText) => {
  expect([badgeText(count), badgeText(count, 100)]).toEqual([text, shortText])
})

test.each([
  [2, 30, 12],
  [10, 33, 13],
  [50, 45, 18],
  [100, 60, 18],
  [500, 60, 18],
])('the badge for %d places is %d px wide, with a text of %d px', (count, side, text) => {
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

test('if two places have the same position, a second tap selects the other one', () => {
  const markers = [1, 2, 3].map(placeId => ({ placeId, latitude: placeId === 3 ? 1 : 48, longitude: 16, icon: null }))
  const [first, second] = markers as [any, any]
  expect(markerAtPress(markers, second).placeId).toBe(2)
  expect(markerAtPress(markers, second, 2).placeId).toBe(1)
  expect(markerAtPress(markers, first, 1).placeId).toBe(2)
})
