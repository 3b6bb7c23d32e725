import { answerWith, late, type Server, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { SEND_POINTS_SCHEMA } from '../names'
import type { PointsTransfer } from '../records'
import { reducer } from '../state/reducer'
import { fetchSendPointsList } from '../state/requests'
import { registerResources } from '../state/resources'
import { sendPoints } from './giftLinks'
import { checkAmount, getErrorText } from './sendPoints'
import { getDateText } from './sentLinks'

beforeAll(() => {
  loadTexts()
  jest.useFakeTimers({ now: new Date('2026-12-24T12:00:00') })
})

const limits = { minPointsToSend: 1, minPointsLeft: 1 }

test.each([
  ["customers can't send all their points if one has to remain", 10, 10, limits, 'NOT_ENOUGH_REMAINING_POINTS'],
  ['customers can send 9 of 10 points if 1 point has to remain', 9, 10, limits, undefined],
  [
    "customers can't send 4 points if the minimum is 5",
    4,
    10,
    { minPointsToSend: 5, minPointsLeft: 1 },
    'BELOW_MINIMUM_REQUIRED',
  ],
  ["customers can't send 0 points", 0, 10, limits, 'BELOW_MINIMUM_REQUIRED'],
  ["customers can't send more points than they have", 11, 10, limits, 'NOT_ENOUGH_POINTS'],
] as const)('%s', (_, amount, balance, given, problem) => expect(checkAmount(amount, balance, given)).toBe(problem))

test("an error text says why points can't be sent, or at least that they can't", () => {
  expect(getErrorText('BELOW_MINIMUM_REQUIRED', limits)).toBe('You have to send at least 1 Point')
  expect(getErrorText('NOT_ENOUGH_POINTS', limits)).toBe('You have not enough Points')
  expect(getErrorText('NO_POINTS_SPECIFIED', limits)).toBe('Could not send Points')
})

const soon = '2026-12-27T12:00:00'
const before = '2026-12-22T12:00:00'

test.each<[string, string, Partial<PointsTransfer>]>([
  ['a gift link shows when its points were accepted', 'on 22.12.2026', { status: 'REDEEMED', invalidation_date: before }],
  ['an accepted gift link shows no date if the server sends no date', '', { status: 'REDEEMED' }],
  ['a gift link shows how long it is still valid', 'for 3 days', { status: 'AVAILABLE', expiration_timestamp: soon }],
  [
    'an expired gift link shows how long ago it expired',
    '2 days ago',
    { status: 'EXPIRED', expiration_timestamp: before, expiry_date: before },
  ],
  [
    "an expired gift link doesn't show an invalid date",
    '',
    { status: 'EXPIRED', expiration_timestamp: 'soon', expiry_date: before },
  ],
  ['a valid gift link shows no date if the server sends none', '', { status: 'AVAILABLE' }],
])('%s', (_, text, transfer) => expect(getDateText({ id: 1, ...transfer })).toBe(text))

test('without a connection, sending points fails, unless an earlier request may already have sent them', async () => {
  jest.spyOn(console, 'log').mockImplementation()
  const answers: Server[string][] = []
  const lose = () => Promise.reject(new TypeError('Network request failed'))
  serve({ '/u2u-transfer/': () => (answers.shift() ?? lose)() })
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  store.signIn({})
  const send = async () => {
    const sending = store.dispatch(sendPoints(5))
    await jest.advanceTimersByTimeAsync(5000)
    return sending
  }
  expect(await send()).toEqual({ isUnclear: false })
  // The connection breaks after the list of links was loaded.
  answers.push(answerWith(200, { data: [] }))
  expect(await send()).toEqual({ isUnclear: true })
  expect(await send()).toEqual({ isUnclear: true })
})

test('customers who return to their links while a retry loads them only pay once', async () => {
  jest.spyOn(console, 'log').mockImplementation()
  const link = { type: SEND_POINTS_SCHEMA, id: '1', attributes: { points: 5, link: 'https://gift.example' } }
  const lose = () => Promise.reject(new TypeError('Network request failed'))
  // The server creates the link, but its response is lost, and so are the lists that would show the link.
  const answers = [answerWith(200, { data: [] }), lose, lose, lose]
  const fetch = serve({ '/u2u-transfer/': () => (answers.shift() ?? late(answerWith(200, { data: [link] })))() })
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  store.signIn({ id: '8' })
  store.dispatch(sendPoints(5))
  await jest.advanceTimersByTimeAsync(5000)
  const retry = store.dispatch(sendPoints(5))
  await jest.advanceTimersByTimeAsync(2000)
  store.dispatch(fetchSendPointsList())
  await jest.advanceTimersByTimeAsync(20_000)
  expect(await retry).toMatchObject({ sent: { link: 'https://gift.example' } })
  expect(fetch.mock.calls.filter(([, options]) => 'method' in options && options.method === 'POST')).toHaveLength(1)
})
