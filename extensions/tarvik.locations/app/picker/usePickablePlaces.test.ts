import { withoutRepeats } from '@app/resources/usePagedQuery'
import { filterLocation, getPreferredShopIds, pickerQuery } from './usePickablePlaces'

test('the nearest places come first, but places are sorted by name if the position is unknown', () => {
  const position = { coords: { latitude: 48.205, longitude: 16.386 } }
  const common = { category: 7, limit: 20 }
  expect(pickerQuery({ category: 7, shop: null }, '', position)).toEqual({ ...common, sort: 'location', point: '16.386,48.205' })
  expect(pickerQuery({ category: 7 }, 'lin', null)).toEqual({ ...common, search: 'lin', sort: 'name' })
})

test('a search finds places by name and address, ignoring case', () => {
  const place = { id: 1, name: 'Dorva Mitte', address: { street: 'Wollzeile 14', city_code: '1010', city: 'Wien' } }
  expect(['mitte', 'WOLLZEILE', '1010 wien', 'linz'].map(text => filterLocation(place, text))).toEqual([true, true, true, false])
})

test('a preferred place is recognised whether the server calls its id "id" or "value"', () => {
  const withoutPlace = [{}, { value: null }, null] as any[]
  expect(getPreferredShopIds([{ id: 12 }, { value: 15 }, ...withoutPlace])).toEqual([12, 15])
})

test('a preferred place appears once, at the top', () => {
  const places = [15, 12, 3, 12, 15, 4].map(id => ({ id, name: `Place ${id}` }))
  expect(withoutRepeats(places).map(({ id }) => id)).toEqual([15, 12, 3, 4])
})
