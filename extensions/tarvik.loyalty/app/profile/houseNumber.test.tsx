import { act, fireEvent, screen } from '@testing-library/react-native'
import { registerResources } from 'tarvik.auth/app/state/resources'
import { USER_PROFILE_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { openedWith, showScreen } from 'tarvik.auth/test/showScreen'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import { MaterialEditProfileScreen } from './MaterialEditProfileScreen'

const separate = { street: 'Neubaugasse', street_number: '12' }

test.each([
  ['in a field of its own', { editable: true }, separate, { street: 'Ringstraße', street_number: '5' }],
  ["even if the client hasn't made it editable", {}, separate, { street: 'Ringstraße', street_number: '5' }],
  [
    'even if they have none yet, but the registration asks for it',
    { required: true },
    { street: 'Neubaugasse', street_number: '' },
    { street: 'Ringstraße', street_number: '5' },
  ],
  [
    "or in the street's field if they have never entered it separately",
    {},
    { street: 'Neubaugasse 12' },
    { street: 'Ringstraße 5' },
  ],
])('customers who move also change their house number, %s', async (_, street_number, saved, typed) => {
  const address = { ...saved, city_code: '1070', city: 'Wien' }
  const profile = { type: USER_PROFILE_SCHEMA, id: '7', attributes: { address } }
  const fetch = serve({ '/users/profile/': answerWith(200, { data: profile }) })
  const store = showScreen(<MaterialEditProfileScreen {...openedWith({})} />, { 'tarvik.loyalty': { reducer } })
  registerResources()
  loadTexts()
  const [street, city_code, city] = [{ editable: true }, { editable: true }, { editable: true }]
  await act(async () => {
    store.setSettings({ auth: { attributes: { street, city_code, city, street_number } } })
    store.signIn({ address })
  })
  expect(screen.queryAllByTestId(/^input\.street/).map(({ props }) => props.value)).toEqual(Object.values(saved))
  for (const [name, value] of Object.entries(typed)) fireEvent.changeText(screen.getByTestId(`input.${name}`), value)
  await act(async () => fireEvent.press(screen.getByTestId('button.save')))

  const requests = fetch.mock.calls.map(([, options]) => options as RequestInit)
  const sent = JSON.parse(String(requests.find(({ method }) => method === 'PATCH')?.body))
  expect(sent.data?.attributes ?? sent).toMatchObject({ address: { ...address, ...typed } })
})
