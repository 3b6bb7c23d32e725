import { addRequestHook, request } from './request'

const fetch = jest.spyOn(globalThis, 'fetch')
const sent = () => fetch.mock.lastCall![1] as RequestInit

afterEach(() => jest.useRealTimers())
afterAll(() => fetch.mockRestore())

test('request hooks run in the order in which they were added, until they are removed', async () => {
  fetch.mockResolvedValue({} as Response)
  const add = (letter: string) =>
    addRequestHook((_, options) => ({ ...options, headers: { 'X-Order': (options.headers['X-Order'] ?? '') + letter } }))
  const removals = [add('a'), add('b')]
  await request('https://api.example/')
  expect(sent().headers).toEqual({ 'X-Order': 'ab' })
  for (const remove of removals) remove()
  await request('https://api.example/', { headers: { 'client-ID': '7' } })
  expect(sent().headers).toEqual({ 'client-ID': '7' })
})

test("a form is sent without the caller's content type, because the platform sets the correct one", async () => {
  fetch.mockResolvedValue({} as Response)
  const headers = { 'content-type': 'application/json', Accept: '*/*' }
  await request('https://api.example/', { method: 'POST', body: new FormData(), headers })
  expect(sent().headers).toEqual({ Accept: '*/*' })
})

/** A server that never responds. When the request is aborted, it rejects with a general error, as on phones. */
const neverAnswers = (_: unknown, { signal }: RequestInit = {}) =>
  new Promise<Response>((_resolve, reject) => signal!.addEventListener('abort', () => reject(new Error('cancelled'))))

test.each<[string, object, number]>([
  ['a request', {}, 30_000],
  ['an upload', { body: new FormData() }, 120_000],
  ['a request with a limit of its own', { timeout: 5000 }, 5000],
])('%s is aborted after its time limit', async (_, options, limit) => {
  jest.useFakeTimers()
  fetch.mockImplementation(neverAnswers as typeof globalThis.fetch)
  const outcome = expect(request('https://api.example/', options)).rejects.toMatchObject({ name: 'AbortError' })
  jest.advanceTimersByTime(limit - 1)
  expect(sent().signal!.aborted).toBe(false)
  jest.advanceTimersByTime(1)
  await outcome
})

test('the time limit of a request also includes the time for reading the response', async () => {
  jest.useFakeTimers()
  fetch.mockResolvedValue({} as Response)
  await request('https://api.example/')
  jest.advanceTimersByTime(30_000)
  expect(sent().signal!.aborted).toBe(true)
})
