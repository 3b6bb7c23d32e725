import { dev } from '@app/device/dev'
import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { act, renderHook, screen, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { openedWith, showScreen } from 'tarvik.auth/test/showScreen'
import { startStore } from 'tarvik.auth/test/startStore'
import { getPlaceIdFromCustomUserFields } from '../favourite/useFavouriteLocation'
import { LOCATIONS_QUERY_KEYS } from '../names'
import { LocationPickerModal } from '../picker/LocationPickerModal'
import { reducer } from '../state/state'
import { brivola } from '../texts'
import { PlaceDetails } from './PlaceDetailsScreens'
import { usePlaceById } from './usePlace'

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
)

afterEach(() => queryClient.clear())

test('a café that has closed for the holidays shows that when the customer returns to the app', async () => {
  startStore()
  const hours = (isClosed: boolean) => ({ opening_hours: { temporarily_closed: isClosed } })
  const change = (isClosed: boolean) => serve({ 'id=12': answerWith(200, [{ id: 12, ...hours(isClosed) }]) })
  change(false)
  const { result } = renderHook(() => usePlaceById(12), { wrapper })
  await waitFor(() => expect(result.current.data).toMatchObject(hours(false)))
  change(true)
  act(() => dev.appState.set('background'))
  act(() => dev.appState.set('active'))
  await waitFor(() => expect(result.current.data).toMatchObject(hours(true)))
})

test("a café's page that was opened from a list is up to date when the customer returns to the app", async () => {
  const returnWith = (places: object[], status = 200) => {
    serve({ 'id=12': answerWith(status, places) })
    act(() => dev.appState.set('background'))
    act(() => dev.appState.set('active'))
  }
  const place = { id: 12, name: 'Dorva Mitte' }
  showScreen(wrapper({ children: <PlaceDetails {...openedWith({ place })} /> }), { 'tarvik.locations': { reducer, brivola } })
  queryClient.setQueryData([LOCATIONS_QUERY_KEYS.LOCATION, '12'], { ...place, name: 'Former name' }, { updatedAt: 1 })
  returnWith([], 500)
  await act(async () => {})
  expect(screen.getByText(/dorva mitte/i)).toBeVisible()
  returnWith([{ ...place, name: 'Dorva Mitte, closed for now' }])
  expect(await screen.findByText(/closed for now/i)).toBeVisible()
  returnWith([])
  expect(await screen.findByText('This location is not available')).toBeVisible()
})

test('a link to a café that the client has deleted says that it is not available', async () => {
  serve({ 'id=12': answerWith(200, []) })
  showScreen(wrapper({ children: <PlaceDetails {...openedWith({ placeId: 12 })} /> }), {
    'tarvik.locations': { reducer, brivola },
  })
  expect(await screen.findByText('This location is not available')).toBeVisible()
})

test('a form shows the name of the chosen café, even if the profile only contains its id', async () => {
  serve({ 'id=12': answerWith(200, [{ id: 12, name: 'Dorva Mitte' }]) })
  const picker = <LocationPickerModal selectedShop={12} onShopSelect={() => {}} />
  showScreen(wrapper({ children: picker }), { 'tarvik.locations': { reducer, brivola } })
  expect(await screen.findByText('Dorva Mitte')).toBeVisible()
})

test.each([
  ['the server', { id: 12, name: 'Dorva Mitte' }],
  ['the device, for customers who have not registered', 12],
])('the favourite café is found in a profile from %s', (_, value) => {
  expect(getPlaceIdFromCustomUserFields([{ key: 'fav-location', value }], 'fav-location')).toBe(12)
})
