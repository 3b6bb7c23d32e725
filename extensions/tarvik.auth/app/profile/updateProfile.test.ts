import { storage } from '@app/device/storage'
import { getUser } from 'brivola.application/app/customer/selectors'
import { answerWith, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import { middleware } from '../middleware'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { USER_PROFILE_SCHEMA } from '../state/schemas'
import { removeAnonymousUser } from './anonymousUser'
import { updateProfile } from './updateProfile'

const store = startStore({ 'tarvik.auth': { reducer, middleware } })
const custom_fields = [
  { key: 'size', value: 'large' },
  { key: 'news', value: true },
]
beforeAll(() => registerResources())
beforeEach(async () => {
  await removeAnonymousUser()
  store.setSettings({ auth: {} })
  store.signIn({ address: { street: 'Neubaugasse', city: 'Wien', country: 'AT' }, custom_fields })
})

/** The server responds with these attributes whenever the app loads or changes the profile. */
function serveProfile(attributes: object) {
  const fetch = serve({ '/users/profile/': answerWith(200, { data: { type: USER_PROFILE_SCHEMA, id: '7', attributes } }) })
  const changes = () =>
    (fetch.mock.calls as unknown as [string, { method?: string; body: string }][])
      .filter(([, { method }]) => method === 'PATCH')
      .map(([, { body }]) => JSON.parse(body).data.attributes)
  return { changes }
}

test.each<[string, object, object]>([
  [
    'a changed part of the address is sent together with the current other parts',
    { city: 'Graz' },
    { street: 'Ring', city: 'Graz', country: 'AT' },
  ],
  ['a cleared part of the address is sent as an empty string', { street: '' }, { street: '', city: 'Wien', country: 'AT' }],
])('%s', async (_, address, sent) => {
  const server = serveProfile({ address: { street: 'Ring', city: 'Wien', country: 'AT', state: null } })
  await store.dispatch(updateProfile({ first_name: 'Mila', address }))
  expect(server.changes()).toEqual([{ first_name: 'Mila', address: sent }])
})

test('an address without any values is not sent', async () => {
  const server = serveProfile({})
  await store.dispatch(updateProfile({ first_name: 'Mila', address: { country: undefined } }))
  expect(server.changes()).toEqual([{ first_name: 'Mila' }])
})

test("profile changes of customers without an account aren't sent to the server", async () => {
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  const server = serveProfile({ custom_fields })
  await store.dispatch(updateProfile({ custom_fields: [{ key: 'news', value: false }] }))
  await store.dispatch(updateProfile({ first_name: 'Mila', last_name: 'Moser' }))
  expect(server.changes()).toEqual([])
  expect(getUser(store.getState())).toMatchObject({
    name: 'Mila Moser',
    custom_fields: [custom_fields[0], { key: 'news', value: false }],
  })
})

test.each([
  ['a new account with a password gets the profile data entered before registering', { password: 'sternenkaffee' }],
  ['a new account with a verified phone number gets the profile data entered before registering', { firebase_token: 'fb-7' }],
])('%s', async (_, credentials) => {
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  const server = serveProfile({ first_name: 'Camilla' })
  await store.dispatch(updateProfile({ first_name: 'Mila', image: 'aGk=', custom_fields: [{ key: 'news', value: false }] }))
  await store.dispatch(updateProfile({ email: 'mila@dorva.example', ...credentials }))
  expect(server.changes()).toEqual([
    {
      first_name: 'Mila',
      image: 'aGk=',
      custom_fields: [custom_fields[0], { key: 'news', value: false }],
      email: 'mila@dorva.example',
      ...credentials,
    },
  ])
  expect(await storage.getItem('anonymous_user')).toBeNull()
  expect(getUser(store.getState())?.first_name).toBe('Camilla')
})
