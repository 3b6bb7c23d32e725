import { loaded, queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { act, screen } from '@testing-library/react-native'
import { CUSTOM_USER_FIELDS_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { showScreen } from 'tarvik.auth/test/showScreen'
import { FAVOURITE_LOCATION_CUF_KEY as key, PREFERRED_LOCATION_CUF_KEY } from '../names'
import { reducer } from '../state/state'
import { brivola } from '../texts'
import { PreferredLocation } from './PreferredLocation'

test("after a login to an account without a favourite café, the former customer's café is gone", async () => {
  serve({ 'id=12': answerWith(200, [{ id: 12, name: 'Dorva Mitte' }]) })
  const tile = (
    <QueryClientProvider client={queryClient}>
      <PreferredLocation />
    </QueryClientProvider>
  )
  const store = showScreen(tile, { 'tarvik.locations': { reducer, brivola } })
  await act(async () => {
    store.dispatch(loaded(CUSTOM_USER_FIELDS_SCHEMA, [{ key }, { key: PREFERRED_LOCATION_CUF_KEY }]))
    store.signIn({ custom_fields: [{ key, value: 12 }] })
  })
  expect(await screen.findByText('Dorva Mitte')).toBeVisible()
  await act(async () => store.signIn({ custom_fields: [] }))
  expect(screen.queryByText('Dorva Mitte')).toBeNull()
  expect(screen.getByTestId('PICKER_MODAL')).toBeVisible()
  queryClient.clear()
})
