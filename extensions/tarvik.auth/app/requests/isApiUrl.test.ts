import { API_ENDPOINT } from '@app/client'
import { find, registerResource, request } from '@app/resources'
import { serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import { middleware } from '../middleware'
import { installRequestHeaders } from '../middleware/requestHeaders'
import { setAccessToken } from '../state/actions'
import { reducer } from '../state/reducer'

const { protocol, host, hostname } = new URL(API_ENDPOINT)
const otherProtocol = protocol === 'https:' ? 'http:' : 'https:'

test.each([
  [`${API_ENDPOINT}/users/profile/`, true],
  [`${protocol}//${host.toUpperCase()}/elsewhere`, true],
  [`${otherProtocol}//${host}/api/v1/`, false],
  [`${protocol}//${hostname}:1/api/v1/`, false],
  [`${protocol}//${host}.bad.example/api/v1/`, false],
  [`${protocol}//${host}@bad.example/api/v1/`, false],
  [`${protocol}//bad.example/${API_ENDPOINT}`, false],
  [`${protocol}//bad.example\\@${host}/`, false],
  [`${protocol}//bad.example?${API_ENDPOINT}`, false],
  [`//${host}/api/v1/`, false],
  ['/api/v1/users/profile/', false],
  ['data:text/plain,x', false],
  ['', false],
])('%s learns who the customer is: %s', async (address, isTold) => {
  const fetch = serve({})
  const store = startStore({ 'tarvik.auth': { reducer, middleware } })
  store.dispatch(setAccessToken('secret'))
  const uninstall = installRequestHeaders()
  registerResource({ schema: 'asked', request: { endpoint: address, resourceType: 'JSON' } })

  await request(address)
  await store.dispatch(find('asked'))
  uninstall()

  const [direct, resource] = fetch.mock.calls.map(([, { headers }]) => headers)
  expect('Vrelmont-Client-Id' in direct!).toBe(isTold)
  expect(resource?.Authorization).toBe(isTold ? 'Token secret' : undefined)
})
