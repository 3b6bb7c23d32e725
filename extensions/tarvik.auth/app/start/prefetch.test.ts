import { answerWith, serve } from '../../test/fakeServer'

const session = '{"access_token":"secret"}'

/** Reloads `prefetch.ts` for each test, because loading it sends the requests. */
function load({ appId = '20417', session = '', country = '' }, answer = answerWith(200)) {
  jest.resetModules()
  const fetch = serve({ '/': answer })
  const { buildConfig } = require('@app/settings')
  buildConfig.appId = appId
  require('@app/device/storage')
  require('@app/device/secure-store')
  dev.storage.entries.set('installed', '1')
  if (country) dev.storage.entries.set('current_country', JSON.stringify({ cca2: country }))
  if (session) dev.secureStore.entries.set(`app-${appId}:tarvik.auth.session`, session)
  const { PREFETCH_ENABLED: _, hasFreshAnswers, ...answers } = require('./prefetch')
  return { fetch, hasFreshAnswers, answers: Object.values(answers) as Promise<any>[] }
}

test('while the app loads, it sends two requests for visitors, and five for signed-in customers', async () => {
  const visitor = load({})
  const failures = (await Promise.all(visitor.answers)).flatMap(answer => answer.preFetchError?.message ?? [])
  expect(failures).toEqual(Array(3).fill('no session in async storage'))
  expect(visitor.fetch).toHaveBeenCalledTimes(2)
  expect(Object.keys(visitor.fetch.mock.lastCall![1].headers)).not.toContain('Vrelmont-Country-Code')

  const customer = load({ session, country: 'AT' })
  await Promise.all(customer.answers)
  const headers = customer.fetch.mock.calls.map(([, options]) => options.headers)
  expect(headers).toHaveLength(5)
  expect(headers.filter(({ Authorization }) => Authorization === 'Token secret')).toHaveLength(3)
  for (const sent of headers) expect(sent).toMatchObject({ 'Accept-Language': 'en', 'Vrelmont-Country-Code': 'AT' })
})

test('the app with the id 100001 loads no data in advance', () => {
  const { fetch, answers } = load({ appId: '100001', session })
  expect(answers).toEqual(Array(5).fill(null))
  expect(fetch).not.toHaveBeenCalled()
})

test('prefetched responses are ignored if the first screen opens an hour later', () => {
  const { hasFreshAnswers } = load({ session })
  expect(hasFreshAnswers()).toBe(true)
  jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 3_600_000)
  expect(hasFreshAnswers()).toBe(false)
})

test.each([
  [
    "if a prefetch request fails, the server's error code is kept",
    401,
    { code: 'GONE' },
    { status: 401, response: { code: 'GONE' } },
  ],
  [
    "the HTTP status of a failed request is kept if the response can't be read",
    502,
    '<h1>Bad gateway</h1>',
    { status: 502, response: undefined },
  ],
])('%s', async (_, status, body, failure) => {
  for (const answer of await Promise.all(load({ session }, answerWith(status, body)).answers)) {
    expect(answer.preFetchError).toMatchObject(failure)
  }
})
