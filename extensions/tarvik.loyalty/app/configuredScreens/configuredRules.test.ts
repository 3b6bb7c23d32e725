import { getStore } from 'brivola.redux/app/store'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { getAmountText } from '../history/ActivityFeedComponent'
import type { Bounty } from '../records'
import { findStatusImage, sortStatusImages } from './components/StatusImages'
import { getActivityLine } from './list/ActivityItem'
import { mapRewardToCardItemProps } from './rewards/cardProps'
import { getAnimationProgress, getDisplayName } from './rewards/FavouriteReward'

beforeAll(() => {
  startStore()
  loadTexts()
  expect(getStore()).toBeTruthy()
})

const reward = (more: Partial<Bounty> = {}): Bounty => ({ id: 1, name: 'Mug', needed_points: 100, cr_points: 40, ...more })
const shop = { name: 'Ring' }

test.each([
  ['open', reward({ is_redeemable: true }), true, { subtitle: 'Points: 100', ctaButton: 'REDEEM', chipText: 'REDEEM' }],
  ['not yet reached', reward(), true, { subtitle: 'Points: 40 / 100', ctaButton: undefined, chipText: '', progress: 0.4 }],
  [
    'of stamps, whose bar tells how many are needed',
    reward({ point_pool: { type: 'SC' }, needed_points: 10, cr_points: 7 }),
    true,
    { subtitle: 'Stamps: 7', progressLabel: '7 of 10 stamps already collected' },
  ],
  ['free', reward({ needed_points: 0, show_progress_bar: true }), true, { subtitle: '', showProgressBar: false }],
  ['without a word on the bar', reward(), true, { showProgressBar: undefined }],
  ["a shop's, for a visitor", reward({ shop }), false, { subtitle: 'Ring', showProgressBar: false }],
  ['open, for a visitor', reward({ shop, is_redeemable: true }), false, { subtitle: '' }],
  [
    'a contest he is in',
    reward({ contest: true, is_participating: true, show_progress_bar: true }),
    true,
    { showProgressBar: false, subtitle: 'You are participating!' },
  ],
  [
    'a contest to enter',
    reward({ contest: true, point_contest: true, cr_points: 100 }),
    true,
    { subtitle: 'PARTICIPATE', progress: 1 },
  ],
  ['a contest without points', reward({ contest: true, cr_points: undefined }), true, { progress: 0.0001 }],
])('the card of a reward shows the right texts: %s', (_, bounty, isSignedIn, expected) => {
  expect(mapRewardToCardItemProps(bounty, isSignedIn)).toMatchObject(expected)
})

const activity = (more: object) => ({ uuid: '1', message: '', created: '', activity_class: 0, points: 10, ...more })
test.each([
  ['points', activity({}), 0, '+ 10 Points'],
  ['a shop of an older server', activity({ shop: { title: 'Ring' } }), 0, '+ 10 Ring Points'],
  ['money', activity({ activity_class: 1 }), 3, '- 3,33 €'],
  ['nothing if no points have moved', activity({ activity_class: 2 }), 3, ''],
  ['nothing for 0 points', activity({ points: 0, shop: { title: 'Ring' } }), 0, ''],
])('an activity shows %s', (_, item, ratio, line) => {
  expect(getActivityLine(item, ratio)).toBe(line)
})

test('1000 points are written with the country’s separator, and in the plural', () => {
  const texts = [1, 1000].map(points => getAmountText({ uuid: '1', activity_class: 0, points }))
  expect(texts[0]).toBe('+ 1 Point')
  expect(texts[1]).toMatch(/^\+ 1.?000 Points$/)
})

test('a status picture is found by the order of the mapping, and pictures are sorted by date', () => {
  const image = (id: number, display_until?: string) => ({ id, image: `${id}.png`, display_until })
  const images = sortStatusImages([image(3), image(2, '2024-03-01'), image(1, '2023-12-31')])
  expect(images.map(({ id }) => id)).toEqual([1, 2, 3])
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

test('the favourite reward shows the progress in whole per cents, and a shortened name', () => {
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
  expect(getDisplayName('<b>Two</b> cups')).toBe('Two cups')
  expect(getDisplayName()).toBe('')
  expect([70, 71].map(length => getDisplayName('x'.repeat(length)).length)).toEqual([70, 53])
})
