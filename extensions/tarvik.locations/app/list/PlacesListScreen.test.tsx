import { View } from '@app/kit'
import { act, screen } from '@testing-library/react-native'
import { reducer as cms } from 'brivola.cms/app/state'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { openedWith, showScreen } from 'tarvik.auth/test/showScreen'
import { appDidMount } from '../state/requests'
import { reducer } from '../state/state'
import { brivola } from '../texts'
import { PlacesListScreen } from './PlacesListScreen'

const region = { attribute: 'region', type: 'radio', default: 'custom_user_field.region', visible: false }
const seats = { attribute: 'seats', type: 'range', default: { min: '10', max: '' } }
const wifi = { value: 'wifi', name: 'Wi-Fi' }
const offers = { attribute: 'offers', type: 'multi-select', options: [{ value: 'terrace', name: 'Terrace' }, wifi] }

test.each([
  ["an answer from the customer's profile", region, '{"region":"tyrol"}'],
  ['a minimum', seats, '{"seats":{"min":"10"}}'],
  ['a selected option', { ...offers, default: [wifi] }, '{"offers":["wifi"]}'],
])('a list of places whose filter starts with %s never loads other places', async (_, filter, sent) => {
  const fetch = serve({ '/locations/': answerWith(200, { data: [] }) })
  appDidMount()
  const store = showScreen(<View />, { 'tarvik.locations': { reducer, brivola }, 'brivola.cms': { reducer: cms } })
  store.signIn({ first_name: 'Mila', custom_fields: [{ key: 'region', value: 'tyrol' }] })
  const settings = { sortField: 'name', filterDefinition: JSON.stringify({ filters: [filter] }) }
  const shortcut = { id: 'places', canonicalName: 'places', title: 'Places', settings }
  await act(async () => screen.rerender(<PlacesListScreen {...openedWith({ shortcut })} />))
  const filters = fetch.mock.calls.map(([address]) => new URL(address).searchParams.get('filter'))
  expect([...new Set(filters)]).toEqual([sent])
})
