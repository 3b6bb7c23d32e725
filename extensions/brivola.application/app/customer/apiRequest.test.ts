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

test.each<[string, string, boolean]>([
  ["the API gets the customer's token", `${API_ENDPOINT}/users/profile/`, true],
  ["the API gets the customer's token even if its host is in capitals", `${protocol}//${host.toUpperCase()}/elsewhere`, true],
  ['an address with another protocol gets no token', `${otherProtocol}//${host}/api/v1/`, false],
  ["another port of the API's host gets no token", `${protocol}//${hostname}:1/api/v1/`, false],
  ["a foreign host gets no token, even if its name starts like the API's", `${protocol}//${host}.bad.example/api/v1/`, false],
  ["a foreign host gets no token, even if its address starts like the API's", `${protocol}//${host}@bad.example/api/v1/`, false],
  [
    "a foreign host gets no token, even if its path contains the API's address",
    `${protocol}//bad.example/${API_ENDPOINT}`,
    false,
  ],
  ["a foreign host gets no token, even if the API's host follows a backslash", `${protocol}//bad.example\\@${host}/`, false],
  [
    "a foreign host gets no token, even if its query contains the API's address",
    `${protocol}//bad.example?${API_ENDPOINT}`,
    false,
  ],
  ['an address without a protocol gets no token', `//${host}/api/v1/`, false],
  ['an address without a host gets no token', '/api/v1/users/profile/', false],
  ['a data: address gets no token', 'data:text/plain,x', false],
  ['an empty address gets no token', '', false],
])('%s', async (_, address, isApi) => {
  const fetch = serve({})
  const store = startStore({ 'tarvik.auth': { reducer, middleware } })
  store.dispatch(setAccessToken('secret'))
  const uninstall = installRequestHeaders()
  registerResource({ schema: 'asked', request: { endpoint: address, resourceType: 'JSON' } })

  await request(address)
  await store.dispatch(find('asked'))
  // Skips paths, because `apiRequest` adds the API's address to them.
  if (!address.startsWith('/')) await apiRequest(address).catch(() => undefined)
  uninstall()

  const [direct, resource, own] = fetch.mock.calls.map(([, { headers }]) => headers)
  expect('Vrelmont-Client-Id' in direct!).toBe(isApi)
  expect(resource?.Authorization).toBe(isApi ? 'Token secret' : undefined)
  if (isApi) expect(own!.Authorization).toBe('Token secret')
  else expect(own).toBeUndefined()
})

test.each([
  ['the server responds with status 400', answerWith(400, { code: 'NO' }), 'refused'],
  [
    'the response has status 200, but says that the request has failed',
    answerWith(200, { success: false, code: 'NO' }),
    'refused',
  ],
  ['the response has status 200, but contains an error', answerWith(200, { error: 'Out of order' }), 'refused'],
  ['the server responds with status 500', answerWith(500, 'Bad gateway'), 'refused'],
  ['the response is the login page of a Wi-Fi hotspot', answerWith(200, '<h1>Welcome</h1>'), 'unreadable'],
  ['the response is a list instead of a record', answerWith(200, []), 'unreadable'],
  ['the response is a string instead of a record', answerWith(200, '"ok"'), 'unreadable'],
  ["the server can't be reached", async () => Promise.reject(new TypeError('Failed to fetch')), 'network'],
])('apiRequest rejects if %s', async (_, answer, reason) => {
  startStore()
  serve({ '/wish/': answer })
  await expect(apiRequest('/wish/')).rejects.toMatchObject({ error: true, payload: { reason } })
})

test("apiOutcome returns the server's response even if the request was refused", async () => {
  startStore()
  const wish = () => apiOutcome(apiRequest<{ success?: boolean }>('/wish/', { method: 'POST' }))
  serve({ '/wish/': answerWith(200, { success: false, code: 'NO' }) })
  expect(await wish()).toMatchObject({ success: false, code: 'NO' })
  serve({ '/wish/': answerWith(500, { success: true, code: 'NO' }) })
  expect(await wish()).toMatchObject({ success: false, status: 500, code: 'NO' })
  // This may be a warning. If it counted as a refusal, customers would read that they didn't get their points.
  serve({ '/wish/': answerWith(200, { success: true, errors: ['No email was sent'] }) })
  expect((await wish()).success).toBeUndefined()
  for (const body of ['Bad gateway', { message: 'Endpoint request timed out' }]) {
    serve({ '/wish/': answerWith(502, body) })
    await expect(wish()).rejects.toMatchObject({ status: 502 })
  }
})
