import { act, fireEvent, screen } from '@testing-library/react-native'
import { registerResources } from 'tarvik.auth/app/state/resources'
import { USER_PROFILE_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { openedWith, showScreen } from 'tarvik.auth/test/showScreen'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import { MaterialEditProfileScreen } from './MaterialEditProfileScreen'

test.each([
  ['a field of its own', true, { street: 'Neubaugasse', street_number: '12' }, { street: 'Ringstraße', street_number: '5' }],
  ["the street's field", false, { street: 'Neubaugasse 12' }, { street: 'Ringstraße 5' }],
])('customers who move also change their house number, in %s', async (_, editable, shown, typed) => {
  const address = { street: 'Neubaugasse', street_number: '12', city_code: '1070', city: 'Wien' }
  const profile = { type: USER_PROFILE_SCHEMA, id: '7', attributes: { address } }
  const fetch = serve({ '/users/profile/': answerWith(200, { data: profile }) })
  const store = showScreen(<MaterialEditProfileScreen {...openedWith({})} />, { 'tarvik.loyalty': { reducer } })
  registerResources()
  loadTexts()
  const [street, city_code, city] = [{ editable: true }, { editable: true }, { editable: true }]
  await act(async () => {
    store.setSettings({ auth: { attributes: { street, city_code, city, street_number: { editable } } } })
    store.signIn({ address })
  })
  for (const [name, value] of Object.entries(shown)) expect(screen.getByTestId(`input.${name}`).props.value).toBe(value)
  for (const [name, value] of Object.entries(typed)) fireEvent.changeText(screen.getByTestId(`input.${name}`), value)
  await act(async () => fireEvent.press(screen.getByTestId('button.save')))

  const requests = fetch.mock.calls.map(([, options]) => options as RequestInit)
  const sent = JSON.parse(String(requests.find(({ method }) => method === 'PATCH')?.body))
  expect(sent.data?.attributes ?? sent).toMatchObject({ address: { ...address, street_number: '', ...typed } })
})
