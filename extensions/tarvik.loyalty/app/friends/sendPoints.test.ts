import { loadTexts } from '../../test/loadTexts'
import type { PointsTransfer } from '../records'
import { checkAmount, getErrorText } from './sendPoints'
import { getDateText } from './sentLinks'

beforeAll(() => {
  loadTexts()
  jest.useFakeTimers({ now: new Date('2026-12-24T12:00:00') })
})

const limits = { minPointsToSend: 1, minPointsLeft: 1 }

test.each([
  ['everything', 10, 10, limits, 'NOT_ENOUGH_REMAINING_POINTS'],
  ['all but one', 9, 10, limits, undefined],
  ['less than the minimum', 4, 10, { minPointsToSend: 5, minPointsLeft: 1 }, 'BELOW_MINIMUM_REQUIRED'],
  ['nothing', 0, 10, limits, 'BELOW_MINIMUM_REQUIRED'],
  [
    'more than the balance, even if it may become negative',
    11,
    10,
    { minPointsToSend: 1, minPointsLeft: -5 },
    'NOT_ENOUGH_POINTS',
  ],
] as const)('the app checks whether customers can send %s (%i of %i points)', (_, amount, balance, given, problem) =>
  expect(checkAmount(amount, balance, given)).toBe(problem),
)

test('every reason why points can’t be sent has a text', () => {
  expect(getErrorText('BELOW_MINIMUM_REQUIRED', limits)).toBe('You have to send at least 1 Point')
  expect(getErrorText('NOT_ENOUGH_POINTS', limits)).toBe('You have not enough Points')
  expect(getErrorText('NO_POINTS_SPECIFIED', limits)).toBe('Could not send Points')
})

const soon = '2026-12-27T12:00:00'
const before = '2026-12-22T12:00:00'

test.each<[string, Partial<PointsTransfer>]>([
  ['on 22.12.2026', { status: 'REDEEMED', invalidation_date: before }],
  ['', { status: 'REDEEMED' }],
  ['for 3 days', { status: 'AVAILABLE', expiration_timestamp: soon }],
  ['2 days ago', { status: 'EXPIRED', expiration_timestamp: before, expiry_date: before }],
  ['', { status: 'EXPIRED', expiration_timestamp: 'soon', expiry_date: before }],
  ['', { status: 'AVAILABLE' }],
])('the row of a link with points shows the date text "%s" for %j', (text, transfer) =>
  expect(getDateText({ id: 1, ...transfer })).toBe(text),
)
