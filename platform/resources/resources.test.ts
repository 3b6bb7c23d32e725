import { QueryObserver } from '@tanstack/react-query'
import { applyMiddleware, combineReducers, legacy_createStore, type Reducer } from 'redux'
import {
  answer,
  clear,
  collection,
  create,
  type Dispatch,
  entry,
  find,
  invalidate,
  invalidateAllExcept,
  isBusy,
  isError,
  isLost,
  isValid,
  keyed,
  loaded,
  next,
  one,
  queryClient,
  readAnswer,
  readList,
  readOne,
  readRecord,
  registerResource,
  resourceMiddleware,
  restoreStored,
  shouldRefresh,
  statusOf,
  storage,
  update,
  withResources,
} from '.'

const api = 'https://api.example'
for (const schema of ['rewards', 'users', 'shops']) {
  registerResource({ schema, request: { endpoint: `${api}/${schema}/{?query*}` } })
}
registerResource({ schema: 'settings', request: { endpoint: `${api}/settings/`, resourceType: 'JSON' } })

type Reply = { status?: number; body?: unknown }
const record = (id: number, name: string, more = {}) => ({ id, type: 'rewards', attributes: { id, name }, ...more })

/** Creates a store and a fake server. The test decides when and how each request in `waiting` is answered. */
function start() {
  const waiting: { url: string; options: any; reply(answer: Reply): Promise<void>; breakOff(): void }[] = []
  const http = (url: string, options: any) =>
    new Promise<Response>((resolve, reject) => {
      const reply = async ({ status = 200, body }: Reply) => {
        const text = typeof body === 'string' ? body : JSON.stringify(body)
        resolve({ status, text: async () => text } as Response)
        await new Promise(done => setTimeout(done))
      }
      waiting.push({ url, options, reply, breakOff: () => reject(new TypeError('Failed to fetch')) })
    })
  const reducer = combineReducers({
    loyalty: combineReducers({
      rewards: storage('rewards'),
      shops: storage('shops'),
      all: collection('rewards'),
      byKey: keyed(
        ({ meta }) => (meta.schema === 'rewards' ? String(meta.params.key ?? '') : ''),
        () => collection('rewards', 'filtered', { expirationTime: 900 }),
      ),
      settings: answer('settings'),
    }),
    auth: combineReducers({ user: one('users', 'me'), users: storage('users') }),
    other: ((state = 0, action) => (action.type === 'other' ? state + 1 : state)) as Reducer<number>,
  })
  const store = legacy_createStore(withResources(reducer), applyMiddleware(resourceMiddleware(http as any)))
  return { dispatch: store.dispatch as unknown as Dispatch, state: () => store.getState() as any, waiting }
}

test.each([
  ['a request for data accepts JSON:API', find('rewards'), { Accept: 'application/vnd.api+json' }],
  [
    'a request with a new record says that it contains JSON',
    create('rewards', {}),
    { Accept: 'application/vnd.api+json', 'Content-Type': 'application/json' },
  ],
  ["a request for plain JSON doesn't ask for JSON:API", find('settings'), { 'Content-Type': 'application/json' }],
  [
    "a resource's own headers replace the default ones",
    find({ schema: 'x', request: { endpoint: api, headers: { Accept: '*/*' } } }),
    { Accept: '*/*' },
  ],
])('%s', (_, { request }, headers) => expect(request?.headers).toEqual(headers))

test("a late response to an older request doesn't change a list", async () => {
  const { dispatch, state, waiting } = start()
  const list = (key: string) => readList(entry(state().loyalty.byKey, key), state())
  dispatch(find('rewards', 'filtered', { key: 'a' }))
  dispatch(find('rewards', 'filtered', { key: 'b' }))
  await waiting[0]!.reply({ body: { data: [record(1, 'Melange')], links: { next: `${api}/rewards/?page=2` } } })
  await waiting[1]!.reply({ body: { data: [] } })
  expect(list('a').map(({ name }) => name)).toEqual(['Melange'])
  expect(list('b')).toEqual([])

  dispatch(next(list('a')))
  expect(waiting[2]!.url).toBe(`${api}/rewards/?page=2`)
  await waiting[2]!.reply({
    body: { data: [record(1, 'Melange'), record(2, 'Torte')], links: { next: 'https://evil.example/?page=3' } },
  })
  expect(list('a').map(({ id }) => id)).toEqual([1, 2])
  await expect(dispatch(next(list('a')))).resolves.toBeUndefined()

  dispatch(find('rewards', 'filtered', { key: 'a', query: { q: 'old' } }))
  dispatch(find('rewards', 'filtered', { key: 'a', query: { q: 'new' } }))
  await waiting[4]!.reply({ body: { data: [record(2, 'Torte')] } })
  await waiting[3]!.reply({ body: { data: [record(1, 'Melange')] } })
  expect(list('a').map(({ id }) => id)).toEqual([2])
})

test("if a list can't be reloaded, its items stay, and its status shows the error", async () => {
  const { dispatch, state, waiting } = start()
  dispatch(loaded('rewards', { data: [record(1, 'Melange')] }))
  const failed = dispatch(find('rewards'))
  expect(isBusy(readList(state().loyalty.all, state()))).toBe(true)
  await waiting[0]!.reply({ status: 400, body: { code: 'NOT_NOW', message: 'Später' } })
  await expect(failed).rejects.toMatchObject({
    status: 400,
    message: 'Später',
    payload: { reason: 'refused', response: { code: 'NOT_NOW', data: { code: 'NOT_NOW' } } },
  })
  const rows = readList(state().loyalty.all, state())
  expect(rows).toHaveLength(1)
  expect([isError(rows), shouldRefresh(rows), shouldRefresh(rows, true)]).toEqual([true, false, true])

  dispatch(invalidate('rewards'))
  expect(shouldRefresh(readList(state().loyalty.all, state()))).toBe(true)
  dispatch(clear('rewards'))
  expect(statusOf(state().loyalty.all)).toMatchObject({ initialized: false })
})

test('a record that the server has deleted disappears if a request asks for it by id', async () => {
  const { dispatch, state, waiting } = start()
  dispatch(loaded('rewards', { data: [record(1, 'Melange'), record(2, 'Torte'), record(3, 'Cake')] }))
  dispatch(find('rewards', 'opened', { query: { 'filter[id]': '1,2' } }))
  await waiting[0]!.reply({ body: { data: [record(2, 'Torte')] } })
  expect(readList(state().loyalty.all, state()).map(({ id }) => id)).toEqual([2, 3])
})

test('`invalidate` marks all lists of a resource for reloading', async () => {
  const { dispatch, state, waiting } = start()
  const list = (key: string) => readList(entry(state().loyalty.byKey, key), state())
  for (const key of ['a', 'b']) dispatch(find('rewards', 'filtered', { key }))
  await waiting[0]!.reply({ body: { data: [record(1, 'Melange')] } })
  dispatch(invalidate('rewards'))
  await waiting[1]!.reply({ body: { data: [record(2, 'Cake')] } })
  expect(list('a')).toHaveLength(1)
  expect(list('b')).toEqual([])
  expect([list('a'), list('b')].map(rows => shouldRefresh(rows))).toEqual([true, true])
})

test("`invalidate` also reloads the open page of one record, but not another resource's", async () => {
  const { dispatch } = start()
  const load = jest.fn(async () => 'Melange')
  const page = new QueryObserver(queryClient, { queryKey: ['rewards', 1], queryFn: load })
  const close = page.subscribe(() => undefined)
  dispatch(invalidate('shops'))
  await new Promise(done => setTimeout(done))
  expect(load).toHaveBeenCalledTimes(1)
  dispatch(invalidate('rewards'))
  expect(load).toHaveBeenCalledTimes(2)
  close()
  queryClient.clear()
})

test('`invalidateAllExcept` also stops late responses from changing the records of newer ones', async () => {
  const { dispatch, state, waiting } = start()
  const points = () => readList(state().loyalty.all, state()).map(({ name }) => name)
  dispatch(loaded('settings', { auth: {} }))
  for (const tag of ['before', 'alsoBefore']) dispatch(find('rewards', tag))
  dispatch(update('rewards', { id: 1 }))
  dispatch(invalidateAllExcept(['settings']))
  expect([state().loyalty.all, state().loyalty.settings].map(isValid)).toEqual([false, true])
  dispatch(find('rewards'))
  await waiting[3]!.reply({ body: { data: [record(1, '350 points')] } })
  for (const old of waiting.slice(0, 3)) await old.reply({ body: { data: [record(1, '0 points')] } })
  expect(points()).toEqual(['350 points'])
})

test("a late response doesn't undo the updates of records", async () => {
  const { dispatch, state, waiting } = start()
  const names = () => readList(state().loyalty.all, state()).map(({ name }) => name)
  dispatch(loaded('rewards', { data: [record(1, 'old'), record(2, 'old'), record(3, 'old')] }))
  dispatch(find('rewards', 'late'))
  // The same id can be a text in one place, and a number in another.
  dispatch(update('rewards', { id: '1' }))
  await waiting[1]!.reply({ body: { data: record(1, 'updated') } })
  dispatch(update('rewards', { id: 2 }))
  await waiting[2]!.reply({ body: { data: record(2, 'updated') } })
  await waiting[0]!.reply({ body: { data: [record(1, 'old'), record(2, 'old'), record(3, 'loaded')] } })
  expect(names()).toEqual(['updated', 'updated', 'loaded'])
  dispatch(find('rewards', 'next'))
  await waiting[3]!.reply({ body: { data: [record(1, 'loaded')] } })
  expect(names()).toEqual(['loaded', 'updated', 'loaded'])
})

test("a request doesn't change a list that has a different `tag`", () => {
  const { dispatch, state } = start()
  dispatch(find('rewards', 'elsewhere', { key: 'a' }))
  expect(state().loyalty.byKey).toEqual({})
})

test.each<[string, Reply]>([
  ["a response that isn't JSON", { body: '<html>' }],
  ['a JSON:API response without data', { body: {} }],
])('%s counts as a failure', async (_, reply) => {
  const { dispatch, waiting } = start()
  const call = dispatch(find('rewards'))
  await waiting[0]!.reply(reply)
  await expect(call).rejects.toMatchObject({ payload: { reason: 'unreadable' } })
})

test.each<[string, boolean, Reply | 'nothing']>([
  ['a request may have been carried out if there is no response', true, 'nothing'],
  ['a request may have been carried out if the response is a web page', true, { body: '<html>' }],
  ['a request may have been carried out if the server has crashed', true, { status: 502, body: '<html>' }],
  ['a request was not carried out if the server has refused it', false, { status: 400, body: { code: 'NOT_NOW' } }],
  ['a request was not carried out if the response contains "success: false"', false, { body: { success: false } }],
])('%s', async (_, expected, reply) => {
  const { dispatch, waiting } = start()
  const failed = dispatch(update('rewards', { id: 1 })).catch(isLost)
  await (reply === 'nothing' ? waiting[0]!.breakOff() : waiting[0]!.reply(reply))
  expect(await failed).toBe(expected)
})

test('a request for an unregistered resource rejects', async () => {
  await expect(start().dispatch(find('unknown'))).rejects.toMatchObject({ payload: { reason: 'unregistered' } })
})

test('the response to a `create` request is only passed to the caller, not stored', async () => {
  const { dispatch, state, waiting } = start()
  const before = state()
  const call = dispatch(create('users', { email: 'mila@dorva.example' }))
  expect(JSON.parse(waiting[0]!.options.body)).toEqual({ data: { type: 'users', attributes: { email: 'mila@dorva.example' } } })
  await waiting[0]!.reply({ body: { data: { id: 1, type: 'users', attributes: { access_token: 'secret' } } } })
  expect((await call).payload.data.attributes.access_token).toBe('secret')
  expect(state()).toEqual(before)
})

test('a record is busy while it is being updated, and then changes in every list that contains it', async () => {
  const { dispatch, state, waiting } = start()
  dispatch(loaded('rewards', { data: [record(1, 'Melange'), record(2, 'Torte')] }))
  const [, cake] = readList(state().loyalty.all, state())
  dispatch(update('rewards', { id: 1, is_activated: true }))
  expect(isBusy(readRecord('rewards', 1, state()))).toBe(true)
  await waiting[0]!.reply({ body: { data: record(1, 'Große Melange') } })
  const after = readList(state().loyalty.all, state())
  expect(after[0]).toMatchObject({ name: 'Große Melange' })
  expect(isBusy(after[0])).toBe(false)
  expect(after[1]).toBe(cake)
})

test('a record with several updates stays busy until the last one has ended', async () => {
  const { dispatch, state, waiting } = start()
  dispatch(loaded('rewards', { data: [record(1, 'Melange')] }))
  const isUpdating = () => isBusy(readRecord('rewards', 1, state()))
  for (const points of [1, 2]) dispatch(update('rewards', { id: 1, points }))
  await waiting[0]!.reply({ body: { data: record(1, 'Melange') } })
  expect(isUpdating()).toBe(true)
  await waiting[1]!.reply({ status: 500, body: '' })
  expect(isUpdating()).toBe(false)
})

test('if two records refer to each other, each contains the other, but not itself again', () => {
  const { dispatch, state } = start()
  const shop = (id: number) => ({ data: { type: 'shops', id } })
  const partner = (id: number, other: number) => ({ type: 'shops', id, attributes: {}, relationships: { partner: shop(other) } })
  dispatch(loaded('shops', { data: [partner(1, 2), partner(2, 1)] }))
  expect(readRecord('shops', 1, state())).toEqual({ id: 1, type: 'shops', partner: { id: 2, type: 'shops' } })
  expect(readRecord('shops', 2, state())).toEqual({ id: 2, type: 'shops', partner: { id: 1, type: 'shops' } })
})

test('a list of rewards is only rebuilt if a reward or its shop changes', () => {
  const { dispatch, state } = start()
  const related = { relationships: { shop: { data: { type: 'shops', id: 5 } }, twin: { data: { type: 'rewards', id: 1 } } } }
  const shop = (name: string) => ({ type: 'shops', id: 5, attributes: { name } })
  const load = () => dispatch(loaded('rewards', { data: [record(1, 'Melange', related)], included: [shop('Mitte')] }))
  load()
  const list = readList(state().loyalty.all, state())
  expect(list[0]).toEqual({ id: 1, type: 'rewards', name: 'Melange', shop: { id: 5, type: 'shops', name: 'Mitte' } })
  dispatch({ type: 'other' })
  dispatch(loaded('shops', { data: [{ type: 'shops', id: 6, attributes: { name: 'Nord' } }] }))
  expect(readList(state().loyalty.all, state())).toBe(list)
  load()
  expect(readList(state().loyalty.all, state())[0]).toBe(list[0])
  dispatch(loaded('shops', { data: [shop('Mitte neu')] }))
  expect(readList(state().loyalty.all, state())[0].shop.name).toBe('Mitte neu')
})

test('if a response is loaded again, its unchanged parts are still the same objects', () => {
  const { dispatch, state } = start()
  const lists = (points: number) => ({
    rewards: [
      { id: 1, shops: [{ id: 5 }] },
      { id: 2, points },
    ],
    contests: [],
  })
  const load = (points: number) => {
    dispatch(loaded('settings', lists(points)))
    return readAnswer(state().loyalty.settings)
  }
  const [first, second, third] = [load(10), load(10), load(20)]
  expect(second.rewards).toBe(first.rewards)
  expect(third).toEqual(lists(20))
  expect(third.rewards[0]).toBe(first.rewards[0])
  expect(third.contests).toBe(first.contests)
})

test('a stored response contains only the fields that the server sent', async () => {
  const { dispatch, state, waiting } = start()
  dispatch(find('settings'))
  await waiting[0]!.reply({ body: { auth: { enabled: false } } })
  const settings = readAnswer(state().loyalty.settings)
  expect(JSON.stringify(settings)).toBe('{"auth":{"enabled":false}}')
  expect(isValid(settings)).toBe(true)
  dispatch(loaded('settings', [{ key: 'club' }]))
  expect(readAnswer(state().loyalty.settings)).toEqual([{ key: 'club' }])
  expect(readOne(undefined, state())).toEqual({})
  expect(shouldRefresh(undefined)).toBe(true)
})

test('data with a load time in the future, due to a wrong clock, is shown and then reloaded', () => {
  const { dispatch, state } = start()
  const list = () => readList(entry(state().loyalty.byKey, 'a'), state())
  const today = Date.now()
  const clock = jest.spyOn(Date, 'now').mockReturnValue(today + 30 * 86_400_000)
  dispatch(loaded('rewards', { data: [record(1, 'Melange')] }, 'filtered', { key: 'a' }))
  expect(shouldRefresh(list())).toBe(false)
  clock.mockReturnValue(today)
  expect([list().length, isValid(list()), shouldRefresh(list())]).toEqual([1, true, true])
  dispatch(loaded('rewards', { data: [record(1, 'Melange')] }, 'filtered', { key: 'a' }))
  expect(shouldRefresh(list())).toBe(false)
  clock.mockRestore()
})

test("a list that is restored when the app starts doesn't count as loading", () => {
  const { dispatch, state } = start()
  dispatch(loaded('rewards', { data: [record(1, 'Melange')] }))
  dispatch(find('rewards'))
  const stored = JSON.parse(JSON.stringify(state().loyalty))
  expect(isBusy(stored.all)).toBe(true)
  const restored = restoreStored(stored)
  expect(readList(restored.all, { ...state(), loyalty: restored })).toHaveLength(1)
  expect(isBusy(restored.all)).toBe(false)
})
