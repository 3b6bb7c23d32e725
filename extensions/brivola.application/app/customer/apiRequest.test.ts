import { find, registerResource, request } from '@app/resources'
import { API_ENDPOINT } from '@app/settings'
import { middleware } from 'tarvik.auth/app/middleware'
import { installRequestHeaders } from 'tarvik.auth/app/session/requestHeaders'
import { setAccessToken } from 'tarvik.auth/app/state/actions'
import { reducer } from 'tarvik.auth/app/state/reducer'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { apiOutcome, apiRequest } from './apiRequest'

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
])("a request to '%s' gets the customer's token and headers: %s", async (address, isApi) => {
  const fetch = serve({})
  const store = startStore({ 'tarvik.auth': { reducer, middleware } })
  store.dispatch(setAccessToken('secret'))
  const uninstall = installRequestHeaders()
  registerResource({ schema: 'asked', request: { endpoint: address, resourceType: 'JSON' } })

  await request(address)
  await store.dispatch(find('asked'))
  // `apiRequest` sends all paths to the API, so only full addresses are tested.
  if (!address.startsWith('/')) await apiRequest(address).catch(() => undefined)
  uninstall()

  const [direct, resource, own] = fetch.mock.calls.map(([, { headers }]) => headers)
  expect('Vrelmont-Client-Id' in direct!).toBe(isApi)
  expect(resource?.Authorization).toBe(isApi ? 'Token secret' : undefined)
  if (isApi) expect(own!.Authorization).toBe('Token secret')
  else expect(own).toBeUndefined()
})

test.each([
  ['a refusal', answerWith(400, { code: 'NO' }), 'refused'],
  ['a refusal that looks like a success', answerWith(200, { success: false, code: 'NO' }), 'refused'],
  ['an error in a successful response', answerWith(200, { error: 'Out of order' }), 'refused'],
  ['a broken server', answerWith(500, 'Bad gateway'), 'refused'],
  ["a hotspot's login page", answerWith(200, '<h1>Welcome</h1>'), 'unreadable'],
  ['a list instead of a record', answerWith(200, []), 'unreadable'],
  ['a text instead of a record', answerWith(200, '"ok"'), 'unreadable'],
  ['a network failure', async () => Promise.reject(new TypeError('Failed to fetch')), 'network'],
])('apiRequest rejects on %s', async (_, answer, reason) => {
  startStore()
  serve({ '/wish/': answer })
  await expect(apiRequest('/wish/')).rejects.toMatchObject({ error: true, payload: { reason } })
})

test('apiOutcome returns the response if the server refuses the request, and rejects on any other failure', async () => {
  startStore()
  const wish = () => apiOutcome(apiRequest<{ success?: boolean }>('/wish/', { method: 'POST' }))
  serve({ '/wish/': answerWith(200, { success: false, code: 'NO' }) })
  expect(await wish()).toMatchObject({ success: false, code: 'NO' })
  serve({ '/wish/': answerWith(500, { success: true }) })
  expect((await wish()).success).toBeUndefined()
  serve({ '/wish/': answerWith(502, 'Bad gateway') })
  await expect(wish()).rejects.toMatchObject({ status: 502 })
})
