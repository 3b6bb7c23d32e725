import { legacy_createStore } from 'redux'
import { createPersistence, pick, REHYDRATE } from './createPersistence'

const change = (id: string, value: object) => ({ type: 'change', id, value })

function createRun(entries: Map<string, string>) {
  const written: string[] = []
  const storage = {
    getAllKeys: async () => [...entries.keys()],
    multiGet: async (keys: readonly string[]) => keys.map(key => [key, entries.get(key) ?? null] as const),
    async setItem(key: string, text: string) {
      await Promise.resolve()
      written.push(key)
      entries.set(key, text)
    },
    multiRemove: async (keys: readonly string[]) => keys.forEach(key => void entries.delete(key)),
  }
  const persistence = createPersistence({
    storage,
    prefix: 'state.',
    slices: { cards: slice => slice, user: pick('name', 'session.since') },
  })
  const initial = { cards: { count: 0 }, user: { name: '', session: { since: 1, token: 'secret' } } }
  const reducer = (state: any = initial, action: any) => {
    if (action.type === REHYDRATE) return { ...state, ...action.payload }
    return action.type === 'change' ? { ...state, [action.id]: { ...state[action.id], ...action.value } } : state
  }
  return { ...persistence, store: legacy_createStore(reducer, persistence.enhancer), storage, written }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('stores nothing until the state from the last app start has been restored', async () => {
  const entries = new Map([['state.cards', '{"count":7}']])
  const run = createRun(entries)
  run.store.dispatch(change('cards', { count: 1 }))
  await jest.advanceTimersByTimeAsync(5000)
  await run.flush()
  expect(run.written).toEqual([])

  await run.restore()
  expect(run.store.getState().cards).toEqual({ count: 7 })
})

test('stores only the slices that have changed, one second after the change', async () => {
  const entries = new Map([
    ['state.cards', '{"count":7}'],
    ['state.user', '{"name":"Ada","session":{"since":1}}'],
  ])
  const run = createRun(entries)
  await run.restore()
  run.store.dispatch(change('cards', { count: 8 }))
  await jest.advanceTimersByTimeAsync(900)
  expect(run.written).toEqual([])
  await jest.advanceTimersByTimeAsync(200)
  expect(run.written).toEqual(['state.cards'])
  expect(entries.get('state.cards')).toBe('{"count":8}')
})

test('a stored value that no reducer accepts is overwritten with the current state', async () => {
  const entries = new Map([['state.user', '{"name":"Ada","session":{"since":0}}']])
  const run = createRun(entries)
  run.store.replaceReducer((state: any) => state)
  await run.restore()
  await run.flush()
  expect(entries.get('state.user')).toBe('{"name":"","session":{"since":1}}')
})

test('after `purge`, nothing is stored any more, not even by a write that was already in progress', async () => {
  const entries = new Map([['other', 'stays']])
  const run = createRun(entries)
  await run.restore()
  const writing = run.flush()
  await Promise.all([run.purge(), writing])
  run.store.dispatch(change('cards', { count: 9 }))
  await jest.advanceTimersByTimeAsync(5000)
  await run.flush()
  expect([...entries]).toEqual([['other', 'stays']])
})

test('skips a stored entry that is unreadable, and logs its key', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const run = createRun(
    new Map([
      ['state.cards', '{"count":'],
      ['state.user', '{"name":"Ada"}'],
    ]),
  )
  await run.restore()
  expect(run.store.getState()).toMatchObject({ cards: { count: 0 }, user: { name: 'Ada' } })
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('state.cards'))
  warn.mockRestore()
})

test("a part of the state that couldn't be stored is stored after the next change", async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const entries = new Map<string, string>()
  const run = createRun(entries)
  const setItem = jest.spyOn(run.storage, 'setItem').mockRejectedValueOnce(new Error('full'))
  await run.restore()
  await run.flush()
  expect(entries.has('state.cards')).toBe(false)
  run.store.dispatch(change('user', { name: 'Ada' }))
  await jest.advanceTimersByTimeAsync(1000)
  expect(entries.get('state.cards')).toBe('{"count":0}')
  setItem.mockRestore()
  warn.mockRestore()
})
