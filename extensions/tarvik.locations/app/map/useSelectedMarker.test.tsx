import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { createStore } from 'redux'
import type { PlaceMarker } from './markers'
import { useSelectedMarker } from './useSelectedMarker'

const at = (placeId: number): PlaceMarker => ({ placeId, latitude: 48, longitude: 16, icon: null })
const store = createStore(() => ({}))
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>

test.each([
  ['the selected place stays selected while the map loads other places', 6],
  ['a place found by the search stays selected, even if the server sends its id as a text there', '6'],
])('%s', async (_, id) => {
  const selectedPlace = { id, coord: { lat: 48, lng: 16 } }
  const use = ({ markers }: { markers: PlaceMarker[] }) => useSelectedMarker({ markers, selectedPlace, isFixed: false })
  const { result, rerender } = await renderHook(use, { wrapper, initialProps: { markers: [] } })
  const chosen: unknown[] = []
  for (const markers of [[], [at(6), at(7)], [], [at(7)]]) {
    await rerender({ markers })
    chosen.push(result.current.selectedMarker?.placeId)
  }
  expect(chosen).toEqual([id, id, id, undefined])
})
