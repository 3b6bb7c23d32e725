import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import type { Bounty } from '../records'
import { getPointsRequirement } from './details/requirements'
import { sortBountiesByReachability } from './lists/rewardOrder'
import { getBountyActivateAlertText } from './redemption/questions'
import {
  type BountyAction,
  canTake,
  chooseAction,
  getAvailableQuantityForBounty,
  getContestStatus,
  getProgress,
  getQuantityLeft,
  getRewardProgress,
  type Situation,
  shouldShowConfirmationDialog,
} from './rewardRules'
import {
  getLimitText,
  getRewardRedeemAmountMessage,
  getRewardReedemableAmountMessage,
  getShortDescription,
  getTimeRangeTextForBounty,
  getValidUntilText,
  priceText,
  remainingText,
  requiredText,
} from './rewardTexts'

beforeAll(loadTexts)

const reward = (fields: Partial<Bounty>): Bounty => ({ id: 1, ...fields })

test("a list starts with the rewards that the customer is closest to, and leaves out those that can't be redeemed again", () => {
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

test.each<[string, Partial<Bounty>, boolean, number]>([
  ['the progress bar shows a quarter for 50 of 200 points', { needed_points: 200, cr_points: 50 }, true, 0.25],
  ["the progress bar is empty for visitors who aren't signed in", { needed_points: 200, cr_points: 50 }, false, 0],
  ['the progress bar is empty for customers without points', { needed_points: 200 }, true, 0],
  ['the progress bar of a free reward is full', { needed_points: 0 }, true, 1],
  ["the progress bar is empty if the reward's price is unknown", {}, true, 0],
])('%s', (_, fields, isSignedIn, progress) => {
  expect(getProgress(reward(fields), isSignedIn)).toBe(progress)
})

test('a reward that customers have paid for by activating it needs no more points, and shows no price', () => {
  startStore({})
  const paid = reward({ needed_points: 200, cr_points: 20, is_activated: true, is_redeemable: true })
  expect([getPointsRequirement(paid), getProgress(paid, true)]).toEqual(['Enough Points already collected', 1])
  const texts = [getRewardReedemableAmountMessage(paid), requiredText(paid), priceText(paid)]
  expect(texts).toEqual(['Points: 0', 'Redeemable without Points', 'Redeemable without Points'])
})

test.each<[string, Partial<Bounty>, number]>([
  [
    'on configured screens, the progress exceeds 100 % if the customer has more points than needed',
    { needed_points: 200, cr_points: 300 },
    1.5,
  ],
  ['on configured screens, the progress bar of a free reward is full', { needed_points: 0, cr_points: 5 }, 1],
  ['on configured screens, customers without points see an almost empty progress bar', { needed_points: 0 }, 0.0001],
  [
    'on configured screens, the progress bar is full if the customer has paid by activating the reward, even with their last points',
    { needed_points: 200, is_activated: true, is_redeemable: true },
    1,
  ],
  ["on configured screens, the progress bar is empty if the reward's price is unknown", { cr_points: 5 }, 0],
])('%s', (_, fields, progress) => {
  expect(getRewardProgress(reward(fields))).toBe(progress)
})

test.each([
  [
    'if neither the stock nor the redemptions per customer are limited, customers can redeem a reward any number of times',
    undefined,
    undefined,
    undefined,
    -1,
  ],
  ['customers who have redeemed a reward 2 of 5 times can redeem it 3 more times', 10, 5, 2, 3],
  ['customers can redeem a reward only as often as it is in stock, even if their limit is higher', 2, 5, 2, 2],
  ['if the stock of a reward is unlimited, only the limit per customer counts', undefined, 5, 2, 3],
  ["customers can't redeem a reward more often than its limit allows", undefined, 2, 3, -1],
  ["a limit per customer is ignored if it isn't a whole number", 10, 2.5, 2, 10],
])('%s', (_, availability, redeem_limit, count, left) => {
  const bounty = reward({ availability, throttle: { redeem_limit }, time_range_redeem_count: count })
  expect(getAvailableQuantityForBounty(bounty)).toBe(left)
  // The picker treats negative numbers as "no limit", so it must get 0 if the limit is exceeded.
  expect(getQuantityLeft(bounty)).toBe(count === 3 ? 0 : left)
})

test.each([
  ['customers can spend all their points, even if the prices have cents', 2.2, 3, 3, true],
  ['customers can take several free rewards at once, even if they have too few points', 80, 2, 0, true],
  ["customers with too few points can't take several rewards if only one of them is free", 80, 2, 1, false],
])('%s', (_, needed_points, quantity, paidQuantity, can) => {
  expect(canTake(reward({ needed_points, cr_points: 6.6, is_redeemable: true }), quantity, paidQuantity)).toBe(can)
})

test.each<[string, Partial<Bounty>, string]>([
  ['invite customers who can enter it', { can_participate: true, manual_claim: true }, 'open'],
  ["don't invite customers who can't enter it, even if they have enough points", { can_participate: false }, 'collecting'],
  ["don't invite customers who enter it automatically", { can_participate: true, manual_claim: false }, 'collecting'],
  [
    'tell customers with one of the best ranks that they take part',
    { show_ranking: true, ranks: 10, cr_rank: 10 },
    'participating',
  ],
  ['show lower ranks', { point_contest: false, show_ranking: true, ranks: 10, cr_rank: 11 }, 'ranked'],
  [
    "show no rank if the customer doesn't have one yet",
    { point_contest: false, show_ranking: true, ranks: 10, cr_rank: 0 },
    'unknown',
  ],
])('lists with a contest %s', (_, fields, status) => {
  expect(getContestStatus(reward({ point_contest: true, needed_points: 100, cr_points: 350, ...fields }), true)).toBe(status)
})

test.each([
  ['how many points they will have left', 250, 2, 'Remaining Points: 50'],
  ['that they keep all points if the reward is free for them', 40, 1, 'Remaining Points: 40'],
])('before redeeming a reward, customers see %s', (_, cr_points, quantity, text) => {
  startStore({})
  expect(remainingText(reward({ needed_points: 100, cr_points }), quantity)).toBe(text)
})

test('the texts of a reward depend on its type, unless the client has written their own', () => {
  startStore({})
  const cup = reward({ reward_type: 5, needed_points: 3000, cr_points: 1250 })
  expect(getBountyActivateAlertText(cup)).toBe('After the activation you will receive your reward.')
  expect(getBountyActivateAlertText({ ...cup, bounty_activate_alert_text: 'Now?' })).toBe('Now?')
  // The till redeems this reward by itself, so customers don't have to look for a button.
  expect(getBountyActivateAlertText({ ...cup, reward_type: 7 })).toBe('After the activation you will receive your reward.')
  expect(getRewardRedeemAmountMessage(cup)).toBe('Points: 1.250 / 3000')
  expect(getRewardRedeemAmountMessage({ ...cup, shop: { name: 'Dorva' } })).toBe('Dorva Points: 1.250')
  expect(getValidUntilText({ ...cup, valid_until: '2026-03-01T12:00' })).toBe('Valid until 01.03.2026')
  expect(getTimeRangeTextForBounty({ ...cup, throttle: { redeem_limit_time_range: 'week' } }, 2)).toBe('2 remaining this week')
})

test.each<[string, Partial<Bounty>, 'activate' | 'redeem']>([
  ['redeem a reward', {}, 'redeem'],
  ['activate a reward a second time', { is_activated: true }, 'activate'],
  [
    'redeem a reward that costs points, if the client wants that',
    { show_confirmation_dialog: 'points_consumed', consume_points: true, needed_points: 5 },
    'redeem',
  ],
  [
    "redeem a reward that needs points, if the server doesn't say whether they are deducted",
    { show_confirmation_dialog: 'points_consumed', needed_points: 5 },
    'redeem',
  ],
  ["redeem a reward if the client hasn't chosen when to ask", { show_confirmation_dialog: '' }, 'redeem'],
])('customers have to confirm before they %s', (_, fields, action) => {
  expect(shouldShowConfirmationDialog(reward(fields), action)).toBe(true)
})

test.each<[string, Partial<Bounty>]>([
  ['redeeming an active reward needs no confirmation', { is_activated: true }],
  ['redeeming a reward needs no confirmation if the client never asks', { show_confirmation_dialog: 'never' }],
  [
    'redeeming a free reward needs no confirmation if the client allows that',
    { show_confirmation_dialog: 'points_consumed', consume_points: true, needed_points: 0 },
  ],
  [
    'redeeming a reward without losing points needs no confirmation if the client allows that',
    { show_confirmation_dialog: 'points_consumed', consume_points: false, needed_points: 5 },
  ],
])('%s', (_, fields) => {
  expect(shouldShowConfirmationDialog(reward(fields), 'redeem')).toBe(false)
})

test.each<[string, BountyAction | undefined, Partial<Bounty>, Partial<Situation>]>([
  [
    'customers can activate and deactivate a reward that the server redeems automatically',
    'toggle',
    { reward_type: 7, is_redeemable: true },
    { hasActiveVoucher: true },
  ],
  ['customers with a valid voucher have a button that shows it', 'voucher', { is_redeemable: true }, { hasActiveVoucher: true }],
  [
    'the button of a reward redeems instead of activating if both are possible',
    'redeem',
    { is_redeemable: true, is_activateable: true },
    {},
  ],
  [
    'a reward that can only be activated has a button that activates it',
    'activate',
    { is_activateable: true },
    { hasFavourites: true },
  ],
  ['customers can save a reward as a favourite', 'save', {}, { hasFavourites: true }],
  ['customers can deselect a favourite', 'deselect', {}, { hasFavourites: true, isFavourite: true }],
  [
    'customers can remove an already redeemed reward from their favourites',
    'deselect',
    { single_use: true, redeem_count: 1 },
    { hasFavourites: true, isFavourite: true },
  ],
  [
    "customers can't save a reward as a favourite if they can't redeem it again",
    undefined,
    { single_use: true, redeem_count: 1 },
    { hasFavourites: true },
  ],
  [
    "customers can't save a free reward as a favourite",
    undefined,
    { needed_points: 0, is_activated: true },
    { hasFavourites: true },
  ],
  ["a reward has no button for favourites if the client doesn't offer them", undefined, {}, { isFavourite: true }],
])('%s', (_, action, fields, situation) => {
  const nothing = { hasActiveVoucher: false, hasFavourites: false, isFavourite: false }
  expect(chooseAction(reward(fields), { ...nothing, ...situation })).toBe(action)
})

const limit = (redeem_limit: number, range: any, redeemed?: number) =>
  reward({ throttle: { redeem_limit, redeem_limit_time_range: range }, time_range_redeem_count: redeemed })

test.each([
  ['a reward shows how often it was redeemed this week', limit(3, 'week', 1), '1/3 collected this week'],
  ["a reward says if it can't be redeemed again today", limit(3, 'day', 3), '0 remaining today'],
  ['a reward shows how often it can still be redeemed', limit(3, 'always', 1), '2/3 remaining'],
  [
    "a sold-out reward says that it can't be redeemed, not even tomorrow",
    { ...limit(3, 'day', 0), availability: 0 },
    '0 remaining ',
  ],
  [
    'an activated reward remains even if it was the last one',
    { ...limit(1, 'always', 0), availability: 0, is_activated: true },
    '1/1 remaining',
  ],
  ["a reward doesn't show a limit for an unknown period", limit(3, 'century', 1), ''],
  ["a reward doesn't show its limit if the number of redemptions is unknown", limit(3, 'week'), ''],
  ['a reward without a limit shows no text about one', reward({}), ''],
])('%s', (_, bounty, text) => {
  expect(getLimitText(bounty)).toBe(text)
})

test.each([
  [
    'the card of a contest shows only the heading of the description',
    '<h2>Win a trip</h2><p>Tell us where to.</p>',
    'Win a trip',
  ],
  [
    'the card of a contest shows only the start of a long description',
    `<p>${'long '.repeat(20)}</p><h2>Too late</h2>`,
    `${'long '.repeat(14)} ...`,
  ],
  ['the card of a contest shows the description without HTML', '<p>Coffee &amp; cake</p>', 'Coffee & cake'],
  [
    'the card of a contest shows no code that a word processor has added to the description',
    '<style>\np.p1 {margin: 0}\n</style><!--[if gte mso 9]><xml>Normal</xml><![endif]--><p>Win a trip</p>',
    'Win a trip',
  ],
  ['the card of a contest without a description shows no text', undefined, ''],
])('%s', (_, description, short) => {
  expect(getShortDescription(reward({ description }))).toBe(short)
})
