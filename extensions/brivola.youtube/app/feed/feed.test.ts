import { DAY_MS } from '@app/device/clock'
import { clear, invalidate, isValid, next, resourceMiddleware, shouldRefresh, statusOf } from '@app/resources'
import { applyMiddleware, combineReducers, legacy_createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { ext } from '../names'
import { fetchFeed, readFeedAddress } from './fetchFeed'
import { appDidMount, reducer } from './state'

test.each([
  ['a feed can show the videos of an account', 'https://www.youtube.com/user/dorva_kaffee/videos?x=1', 'user', 'dorva_kaffee'],
  ['a feed can show a channel that is given by its name', 'youtube.com/c/Dorva', 'customChannel', 'Dorva'],
  ['a feed can show a channel that is given by its id', 'HTTPS://YouTube.com/channel/UC-12_x', 'channel', 'UC-12_x'],
  ['a feed can show a playlist', 'https://www.youtube.com/playlist?list=PLdorva&index=2', 'playlist', 'PLdorva'],
  [
    'a feed can show a playlist that is given by the URL of a video',
    'https://www.youtube.com/watch?v=abc&list=PL1',
    'playlist',
    'PL1',
  ],
  ["a single video isn't a feed", 'https://www.youtube.com/watch?v=abc', undefined, undefined],
  ["the address of a channel on the mobile site isn't recognised", 'https://m.youtube.com/c/Dorva', undefined, undefined],
  ["an address on a site with a similar name isn't a feed", 'https://notyoutube.com/c/Dorva', undefined, undefined],
])('%s', (_, address, kind, name) => {
  expect(readFeedAddress(address)).toEqual(kind && { kind, name })
})

type Answer = { status?: number; body: object }
const limit = { error: { code: 403, errors: [{ domain: 'youtube.quota', reason: 'quotaExceeded' }] } }

/** Creates a store with a fake video service. `server` returns its responses. */
function start(server: (address: URL) => Answer) {
  const asked: string[] = []
  const http: any = async (address: string) => {
    const url = new URL(address)
    asked.push([url.pathname.split('/').pop(), url.searchParams.get('pageToken')].filter(Boolean).join(' '))
    const { status = 200, body } = server(url)
    return { status, text: async () => JSON.stringify(body) }
  }
  appDidMount()
  const store: any = legacy_createStore(
    combineReducers({ [ext()]: reducer as any }),
    applyMiddleware(thunk, resourceMiddleware(http)),
  )
  const feed = (address: string) => store.getState()[ext()].videos[address]
  return { store, asked, feed, load: (address: string) => store.dispatch(fetchFeed(address, 'key')).catch(() => undefined) }
}

const films = (...titles: string[]) => titles.map(title => ({ snippet: { title } }))
const titlesOf = (feed: any) => feed.items.map(({ snippet }: any) => snippet.title)
const playlist = 'https://www.youtube.com/playlist?list=PL1'

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}))

test("a feed isn't loaded again when other data changes, because each request uses up the client's daily quota", async () => {
  const { store, feed, load } = start(() => ({ body: { items: films('a') } }))
  await load(playlist)
  for (const change of [invalidate, clear]) store.dispatch(change('rewards'))
  expect(isValid(feed(playlist))).toBe(true)
})

test('a feed in a tab loads again if the app has stayed open for more than a day', async () => {
  const { feed, load } = start(() => ({ body: { items: films('a') } }))
  await load(playlist)
  const loadedAt = Date.now()
  const now = jest.spyOn(Date, 'now')
  const isDue = [0.9, 1.1].map(days => {
    now.mockReturnValue(loadedAt + days * DAY_MS)
    return shouldRefresh(feed(playlist))
  })
  now.mockRestore()
  expect(isDue).toEqual([false, true])
})

test('a feed loads page after page until there is no next one', async () => {
  const { store, asked, feed, load } = start(({ searchParams }) =>
    searchParams.get('pageToken') ? { body: { items: films('b') } } : { body: { items: films('a'), nextPageToken: 'T2' } },
  )
  await load(playlist)
  expect(new URL(feed(playlist).links.next).searchParams.get('playlistId')).toBe('PL1')
  await store.dispatch(next(feed(playlist)))
  await store.dispatch(next(feed(playlist)))
  expect(titlesOf(feed(playlist))).toEqual(['a', 'b'])
  expect(asked).toEqual(['playlistItems', 'playlistItems T2'])
})

test.each([
  ['the account is unknown', 'https://youtube.com/user/nobody', { body: {} }, false],
  ['the search finds no channel', 'https://youtube.com/c/nobody', { body: { items: [] } }, false],
  ['the address is from another site', 'https://dorva.example/films', { body: {} }, false],
  ['looking up the channel fails', 'https://youtube.com/user/dorva', { status: 500, body: {} }, true],
  ['the daily quota is used up', 'https://youtube.com/c/dorva', { status: 403, body: limit }, true],
])('a feed stops loading if %s', async (_, address, answer, error) => {
  const { feed, load } = start(() => answer)
  await load(address)
  expect(statusOf(feed(address))).toMatchObject({ busy: false, initialized: true, error })
})

test('when the daily quota is used up, every feed counts as failed, but keeps its videos', async () => {
  let isUsedUp = false
  const { feed, load } = start(() => (isUsedUp ? { status: 403, body: limit } : { body: { items: films('a') } }))
  const other = 'https://youtube.com/channel/UC1'
  await load(playlist)
  isUsedUp = true
  await load(other)
  expect(titlesOf(feed(playlist))).toEqual(['a'])
  expect([playlist, other].map(address => statusOf(feed(address)).error)).toEqual([true, true])
})
