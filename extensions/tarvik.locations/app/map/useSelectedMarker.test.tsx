import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { createStore } from 'redux'
import type { PlaceMarker } from './markers'
import { useSelectedMarker } from './useSelectedMarker'

const at = (placeId: number): PlaceMarker => ({ placeId, latitude: 48, longitude: 16, icon: null })
const store = createStore(() => ({}))
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>

test('the selected place stays selected while the map loads other places', async () => {
  const selectedPlace = { id: 6, coord: { lat: 48, lng: 16 } }
  const use = ({ markers }: { markers: PlaceMarker[] }) => useSelectedMarker({ markers, selectedPlace, isFixed: false })
  const { result, rerender } = await renderHook(use, { wrapper, initialProps: { markers: [] } })
  const chosen: unknown[] = []
  for (const markers of [[], [at(6), at(7)], [], [at(7)]]) {
    await rerender({ markers })
    chosen.push(result.current.selectedMarker?.placeId)
  }
  expect(chosen).toEqual([6, 6, 6, undefined])
})
