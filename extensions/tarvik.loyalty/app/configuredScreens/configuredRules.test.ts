import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { getAmountText } from '../history/ActivityFeedComponent'
import type { Bounty } from '../records'
import { findStatusImage, sortStatusImages } from './components/StatusImages'
import { getActivityLine } from './list/ActivityItem'
import { mapRewardToCardItemProps } from './rewards/cardProps'
import { getAnimationProgress, getDisplayName, getRemainingText } from './rewards/FavouriteReward'

beforeAll(() => {
  startStore()
  loadTexts()
})

const reward = (more: Partial<Bounty> = {}): Bounty => ({ id: 1, name: 'Mug', needed_points: 100, cr_points: 40, ...more })
const shop = { name: 'Ring' }

test.each([
  [
    'the card of a reward that can be redeemed shows its price and "REDEEM"',
    reward({ is_redeemable: true }),
    true,
    { subtitle: 'Points: 100', ctaButton: 'REDEEM', chipText: 'REDEEM' },
  ],
  [
    'the card of a reward shows how many points the customer has, and how many it costs',
    reward(),
    true,
    { subtitle: 'Points: 40 / 100', ctaButton: undefined, chipText: '', progress: 0.4 },
  ],
  [
    'the card of a reward that costs stamps shows how many the customer has collected',
    reward({ point_pool: { type: 'SC' }, needed_points: 10, cr_points: 7 }),
    true,
    { subtitle: 'Stamps: 7', progressLabel: '7 of 10 stamps already collected' },
  ],
  [
    'the card of a free reward shows no price and no progress bar',
    reward({ needed_points: 0, show_progress_bar: true }),
    true,
    { subtitle: '', showProgressBar: false },
  ],
  [
    'the card of a reward that customers have paid for by activating it shows no price',
    reward({ is_activated: true, is_redeemable: true, cr_points: 0 }),
    true,
    { subtitle: '', ctaButton: 'REDEEM', progress: 1 },
  ],
  [
    "the card of a reward that customers have redeemed says so if they can't redeem it again",
    reward({ single_use: true, redeem_count: 1, cr_points: 130 }),
    true,
    { subtitle: 'This was already redeemed', showProgressBar: false },
  ],
  [
    "the card has its default progress bar if the reward's data don't mention one",
    reward(),
    true,
    { showProgressBar: undefined },
  ],
  [
    "signed-out visitors see the shop's name on a reward that isn't redeemable",
    reward({ shop }),
    false,
    { subtitle: 'Ring', showProgressBar: false },
  ],
  [
    "signed-out visitors don't see the shop's name on a redeemable reward",
    reward({ shop, is_redeemable: true }),
    false,
    { subtitle: '' },
  ],
  [
    'the card of a contest says that the customer takes part',
    reward({ contest: true, is_participating: true, show_progress_bar: true }),
    true,
    { showProgressBar: false, subtitle: 'You are participating!' },
  ],
  [
    'the card of a contest that the customer can enter says "PARTICIPATE"',
    reward({ contest: true, point_contest: true, cr_points: 100, can_participate: true, manual_claim: true }),
    true,
    { subtitle: 'PARTICIPATE', progress: 1 },
  ],
  [
    "the card of a contest that has ended doesn't invite the customer to enter",
    reward({ contest: true, point_contest: true, cr_points: 100, is_expired: true }),
    true,
    { subtitle: undefined },
  ],
  [
    "the progress bar of a contest is empty if the customer's points are unknown",
    reward({ contest: true, cr_points: undefined }),
    true,
    { progress: 0.0001 },
  ],
])('%s', (_, bounty, isSignedIn, expected) => {
  expect(mapRewardToCardItemProps(bounty, isSignedIn)).toMatchObject(expected)
})

const activity = (more: object) => ({ uuid: '1', message: '', created: '', activity_class: 0, points: 10, ...more })
test.each([
  ['the points it has earned', activity({}), 0, '+ 10 Points'],
  [
    'the name of the shop, even if an older server sends it in another field',
    activity({ shop: { title: 'Ring' } }),
    0,
    '+ 10 Ring Points',
  ],
  ['no amount if points were neither earned nor spent', activity({ activity_class: 2 }), 3, ''],
  ['no amount for 0 points', activity({ points: 0, shop: { title: 'Ring' } }), 0, ''],
])('an entry of the history shows %s', (_, item, ratio, line) => {
  expect(getActivityLine(item, ratio)).toBe(line)
})

test("if points have a value in money, an entry of the history shows it in the currency of the customer's country", () => {
  const store = startStore()
  const lines = ['CH', 'DE'].map(defaultCountryCode => {
    store.setConfiguration({ defaultCountryCode })
    return getActivityLine(activity({ activity_class: 1 }), 3).replace(/\s/g, ' ')
  })
  expect(lines).toEqual(['- CHF 3.33', '- 3,33 €'])
})

test('the timeline shows no number of points for events that neither earned nor cost any', () => {
  expect(getAmountText({ uuid: '1', activity_class: 2, points: 0 })).toBe('')
})

test('the timeline shows a stamp as a stamp, and names the shop whose points they are', () => {
  const entry = { uuid: '1', activity_class: 0, points: 1 }
  expect(getAmountText({ ...entry, point_pool_type: 'SC' })).toBe('+ 1 Stamp')
  expect(getAmountText({ ...entry, customer_relationship: { shop: { title: 'Ring' } } })).toBe('+ 1 Ring Point')
})

test('one point is shown in the singular, and 1000 points in the plural', () => {
  const texts = [1, 1000].map(points => getAmountText({ uuid: '1', activity_class: 0, points }))
  expect(texts[0]).toBe('+ 1 Point')
  expect(texts[1]).toMatch(/^\+ 1.?000 Points$/)
})

const image = (id: number, display_until?: string) => ({ id, image: `${id}.png`, display_until })
const images = sortStatusImages([image(3), image(2, '2024-03-01'), image(1, '2023-12-31')])

test('status pictures without an end date come last', () => {
  expect(images.map(({ id }) => id)).toEqual([1, 2, 3])
})

test("if a customer has several statuses, the first one in the client's settings determines the picture", () => {
  const status_mapping = [
    { status_id: '9', point_pool_image_id: 2 },
    { status_id: '7', point_pool_image_id: 3 },
  ]
  const statuses = [7, 9].map(id => ({ id, name: '' }))
  expect(findStatusImage(images, { metadata: { status_mapping } }, statuses)).toBe(1)
  expect(findStatusImage(images, {}, statuses)).toBe(0)
  expect(
    findStatusImage(images, { metadata: { status_mapping: [{ status_id: 7 as any, point_pool_image_id: 3 }] } }, statuses),
  ).toBe(0)
})

test('the favourite reward shows the progress in whole per cent', () => {
  jest.spyOn(console, 'warn').mockImplementation()
  const cases: [unknown, unknown][] = [
    [500, 123],
    [500, 600],
    [500, 0],
    [-1, 50],
    [0, 0],
    ['500', 10],
  ]
  expect(cases.map(([needed, points]) => getAnimationProgress(needed, points))).toEqual([0.24, 1, 0, 0, 0, 0])
})

test('if prices have cents, the favourite reward shows the missing points without a rounding error', () =>
  expect(getRemainingText(reward({ needed_points: 25 }), 18.4)).toBe('Collect 6,6 Points more'))

test('customers who have paid for their favourite reward by activating it need no more points', () => {
  const paid = { is_activated: true, is_redeemable: true, needed_points: 180 }
  expect(getRemainingText(reward(paid), 0)).toBe('This reward can be redeemed')
  expect(getRemainingText(reward({ ...paid, shop }), 0)).toBe('This reward can be redeemed')
})

test('the favourite reward shows its name without HTML, and shortens a long one', () => {
  expect(getDisplayName('<b>Two</b> cups')).toBe('Two cups')
  expect(getDisplayName()).toBe('')
  expect([70, 71].map(length => getDisplayName('x'.repeat(length)).length)).toEqual([70, 53])
})
