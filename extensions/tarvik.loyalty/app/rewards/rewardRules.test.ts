import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import type { Bounty } from '../records'
import { sortBountiesByReachability } from './lists/rewardOrder'
import { getBountyActivateAlertText, getTimeRangeTextForBounty } from './redemption/questions'
import {
  type BountyAction,
  chooseAction,
  getAvailableQuantityForBounty,
  getProgress,
  getQuantityLeft,
  getRewardProgress,
  type Situation,
  shouldShowConfirmationDialog,
} from './rewardRules'
import { getLimitText, getRewardRedeemAmountMessage, getShortDescription, getValidUntilText, remainingText } from './rewardTexts'

beforeAll(loadTexts)

const reward = (fields: Partial<Bounty>): Bounty => ({ id: 1, ...fields })

test('a list starts with the rewards that the customer is closest to, and leaves out those that can’t be redeemed again', () => {
  const rewards = [
    { id: 'far', needed_points: 100, cr_points: 10 },
    { id: 'used', single_use: true, redeem_count: 1, is_redeemable: true },
    { id: 'near', needed_points: 100, cr_points: 90 },
    { id: 'free', needed_points: 0 },
    { id: 'unknown', cr_points: 50 },
    { id: 'noBalance', needed_points: 50 },
    { id: 'ready', needed_points: 10, cr_points: 200, is_redeemable: true },
  ]
  expect(sortBountiesByReachability(rewards).map(({ id }) => id)).toEqual([
    'unknown',
    'free',
    'ready',
    'near',
    'far',
    'noBalance',
  ])
})

test.each<[Partial<Bounty>, boolean, number]>([
  [{ needed_points: 200, cr_points: 50 }, true, 0.25],
  [{ needed_points: 200, cr_points: 50 }, false, 0],
  [{ needed_points: 200 }, true, 0],
  [{ needed_points: 0 }, true, 1],
  [{}, true, 0],
])('for the reward %j (customer signed in: %s), the progress is %d', (fields, isSignedIn, progress) => {
  expect(getProgress(reward(fields), isSignedIn)).toBe(progress)
})

test.each<[Partial<Bounty>, number]>([
  [{ needed_points: 200, cr_points: 300 }, 1.5],
  [{ needed_points: 0, cr_points: 5 }, 1],
  [{ needed_points: 0 }, 0.0001],
  [{ cr_points: 5 }, 0],
])('on configured screens, the card of the reward %j shows the progress %d', (fields, progress) => {
  expect(getRewardProgress(reward(fields))).toBe(progress)
})

test.each([
  [undefined, undefined, undefined, -1],
  [10, 5, 2, 3],
  [2, 5, 2, 2],
  [undefined, 5, 2, 3],
  [undefined, 2, 3, -1],
  [10, 2.5, 2, 10],
])(
  'with %s in stock, a limit of %s per customer and %s already redeemed, the customer may take %d',
  (availability, redeem_limit, count, left) => {
    const bounty = reward({ availability, throttle: { redeem_limit }, time_range_redeem_count: count })
    expect(getAvailableQuantityForBounty(bounty)).toBe(left)
    // The picker treats negative numbers as "no limit", so it must get 0 if the limit is exceeded.
    expect(getQuantityLeft(bounty)).toBe(count === 3 ? 0 : left)
  },
)

test.each([
  ['the points that remain after paying', 250, 2, 'Remaining Points: 50'],
  ['all their points if the reward is free for them', 40, 1, 'Remaining Points: 40'],
])('before redeeming a reward, customers see %s', (_, cr_points, quantity, text) => {
  startStore({})
  expect(remainingText(reward({ needed_points: 100, cr_points }), quantity)).toBe(text)
})

test('the texts of a reward depend on its type, unless the client has written their own', () => {
  startStore({})
  const cup = reward({ reward_type: 5, needed_points: 3000, cr_points: 1250 })
  expect(getBountyActivateAlertText(cup)).toBe('After the activation you will receive your reward.')
  expect(getBountyActivateAlertText({ ...cup, bounty_activate_alert_text: 'Now?' })).toBe('Now?')
  expect(getRewardRedeemAmountMessage(cup)).toBe('Points: 1.250 / 3000')
  expect(getRewardRedeemAmountMessage({ ...cup, shop: { name: 'Dorva' } })).toBe('Dorva Points: 1.250')
  expect(getValidUntilText({ ...cup, valid_until: '2026-03-01T12:00' })).toBe('Valid until 01.03.2026')
  expect(getTimeRangeTextForBounty({ ...cup, throttle: { redeem_limit_time_range: 'week' } }, 2)).toBe('2 remaining this week')
})

test.each<[Partial<Bounty>, 'activate' | 'redeem', boolean]>([
  [{}, 'redeem', true],
  [{ is_activated: true }, 'redeem', false],
  [{ is_activated: true }, 'activate', true],
  [{ show_confirmation_dialog: 'never' }, 'redeem', false],
  [{ show_confirmation_dialog: 'points_consumed', consume_points: true, needed_points: 5 }, 'redeem', true],
  [{ show_confirmation_dialog: 'points_consumed', consume_points: true, needed_points: 0 }, 'redeem', false],
  [{ show_confirmation_dialog: 'points_consumed', consume_points: false, needed_points: 5 }, 'redeem', false],
])('for the reward %j, customers have to confirm before they %s it: %s', (fields, action, isAsked) => {
  expect(shouldShowConfirmationDialog(reward(fields), action)).toBe(isAsked)
})

test.each<[BountyAction | undefined, Partial<Bounty>, Partial<Situation>]>([
  ['toggle', { reward_type: 7, is_redeemable: true }, { hasActiveVoucher: true }],
  ['voucher', { is_redeemable: true }, { hasActiveVoucher: true }],
  ['redeem', { is_redeemable: true, is_activateable: true }, {}],
  ['activate', { is_activateable: true }, { hasFavourites: true }],
  ['save', {}, { hasFavourites: true }],
  ['deselect', {}, { hasFavourites: true, isFavourite: true }],
  ['deselect', { single_use: true, redeem_count: 1 }, { hasFavourites: true, isFavourite: true }],
  [undefined, { single_use: true, redeem_count: 1 }, { hasFavourites: true }],
  [undefined, { needed_points: 0, is_activated: true }, { hasFavourites: true }],
  [undefined, {}, { isFavourite: true }],
])('the button of a reward is "%s" for the reward %j and the customer’s situation %j', (action, fields, situation) => {
  const nothing = { hasActiveVoucher: false, hasFavourites: false, isFavourite: false }
  expect(chooseAction(reward(fields), { ...nothing, ...situation })).toBe(action)
})

const limit = (redeem_limit: number, range: any, redeemed?: number) =>
  reward({ throttle: { redeem_limit, redeem_limit_time_range: range }, time_range_redeem_count: redeemed })

test.each([
  [limit(3, 'week', 1), '1/3 collected this week'],
  [limit(3, 'day', 3), '0 remaining today'],
  [limit(3, 'always', 1), '2/3 remaining'],
  [limit(3, 'century', 1), ''],
  [limit(3, 'week'), ''],
  [reward({}), ''],
])('the limit of the reward %j is shown as "%s"', (bounty, text) => {
  expect(getLimitText(bounty)).toBe(text)
})

test.each([
  ['<h2>Win a trip</h2><p>Tell us where to.</p>', 'Win a trip'],
  [`<p>${'long '.repeat(20)}</p><h2>Too late</h2>`, `${'long '.repeat(14)} ...`],
  ['<p>Coffee &amp; cake</p>', 'Coffee & cake'],
  [undefined, ''],
])('cards of contests shorten the description %s', (description, short) => {
  expect(getShortDescription(reward({ description }))).toBe(short)
})
