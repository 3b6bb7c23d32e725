import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { renderHook, waitFor } from '@testing-library/react-native'
import { createElement, type ReactNode } from 'react'
import { answerWith, neverAnswer, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { filterLocation, getPreferredShopIds, pickerQuery, usePickablePlaces } from './usePickablePlaces'

const wrapper = ({ children }: { children: ReactNode }) => createElement(QueryClientProvider, { client: queryClient }, children)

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

test('a preferred place appears once, at the top', async () => {
  startStore()
  const placesWith = (...ids: number[]) => answerWith(200, { results: ids.map(id => ({ id, name: `Place ${id}` })) })
  serve({ 'id=12': placesWith(12), '/locations/': placesWith(3, 12, 4) })
  const options = { queryParams: null, preferredShops: [{ id: 12 }], text: '', enabled: true }
  const { result } = renderHook(() => usePickablePlaces(options), { wrapper })
  await waitFor(() => expect(result.current.places.map(({ id }) => id)).toEqual([12, 3, 4]))
  queryClient.clear()
})

test('places that match the typed text stay until the server has searched, which finds more', async () => {
  startStore()
  const search = jest.fn(neverAnswer)
  const found = answerWith(200, { results: [{ id: 3, name: 'Café Ring' }] })
  const results = [
    { id: 1, name: 'Dorva Mitte' },
    { id: 2, name: 'Dorva Nord' },
  ]
  serve({ 'search=nor': search, 'search=cafe': found, '/locations/': answerWith(200, { results }) })
  const pick = (text: string) => usePickablePlaces({ queryParams: null, preferredShops: [], text, enabled: true })
  const { result, rerender } = renderHook(pick, { wrapper, initialProps: '' })
  await waitFor(() => expect(result.current.places).toHaveLength(2))
  rerender('nor')
  // Otherwise, the field could say that there are no such places while the customer is still typing.
  expect(result.current.isLoading).toBe(true)
  await waitFor(() => expect(search).toHaveBeenCalled())
  expect(result.current.places).toMatchObject([{ name: 'Dorva Nord' }])
  rerender('cafe')
  await waitFor(() => expect(result.current.places).toMatchObject([{ name: 'Café Ring' }]))
  queryClient.clear()
})
