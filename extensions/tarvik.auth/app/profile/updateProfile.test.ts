import { getUser } from 'brivola.application/app/customer/selectors'
import { answerWith, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import { middleware } from '../middleware'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { USER_PROFILE_SCHEMA } from '../state/schemas'
import { updateProfile } from './updateProfile'

const store = startStore({ 'tarvik.auth': { reducer, middleware } })
const custom_fields = [
  { key: 'size', value: 'large' },
  { key: 'news', value: true },
]
beforeAll(() => registerResources())
beforeEach(() => {
  store.setSettings({ auth: {} })
  store.signIn({ address: { street: 'Neubaugasse', city: 'Wien', country: 'AT' }, custom_fields })
})

/** The server has this profile, and answers a change with it. */
function serveProfile(attributes: object) {
  const fetch = serve({ '/users/profile/': answerWith(200, { data: { type: USER_PROFILE_SCHEMA, id: '7', attributes } }) })
  const changes = () =>
    (fetch.mock.calls as unknown as [string, { method?: string; body: string }][])
      .filter(([, { method }]) => method === 'PATCH')
      .map(([, { body }]) => JSON.parse(body).data.attributes)
  return { changes }
}

test.each<[string, object, object]>([
  ['a part of the address goes with the others', { city: 'Graz' }, { street: 'Ring', city: 'Graz', country: 'AT' }],
  ['an emptied part goes empty', { street: '' }, { street: '', city: 'Wien', country: 'AT' }],
])('%s, as the profile is now', async (_, address, sent) => {
  const server = serveProfile({ address: { street: 'Ring', city: 'Wien', country: 'AT', state: null } })
  await store.dispatch(updateProfile({ first_name: 'Mila', address }))
  expect(server.changes()).toEqual([{ first_name: 'Mila', address: sent }])
})

test('without a changed part no address goes', async () => {
  const server = serveProfile({})
  await store.dispatch(updateProfile({ first_name: 'Mila', address: { country: undefined } }))
  expect(server.changes()).toEqual([{ first_name: 'Mila' }])
})

test('who uses the app without an account keeps what he told on his device, and all that he told before', async () => {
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
