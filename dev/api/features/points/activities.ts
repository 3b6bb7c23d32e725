import { customerData, filledUp } from '../../server/sampleData'
import type { Text } from '../../server/texts'

export type PoolType = 'GN' | 'SC' | 'DW' | 'GC' | 'CL'

export interface Activity {
  uuid: string
  message: Text
  points: number
  pointsText: Text
  /** 0 for added, 1 for deducted, 2 for no points. */
  activity_class: 0 | 1 | 2
  activity_code: string
  point_pool_type: PoolType
  created: string
  shop: { title: Text } | null
  customer_relationship: { shop: { title: Text } | null }
  metadata: { has_digital_receipt?: boolean; receipt_id?: number; type?: 'vat_refund'; identifier?: string }
}

type Entry = [
  when: string,
  points: number,
  code: string,
  message: Text,
  more?: { shop?: string; pool?: PoolType; metadata?: Activity['metadata'] },
]

const visit = (when: string, points: number, de: string, en: string): Entry => [when, points, 'PURCHASE', { de, en }]
const visitTo = (cafe: string, when: string, points: number) =>
  visit(when, points, `Einkauf bei Dorva ${cafe}`, `Purchase at Dorva ${cafe}`)
const stamp = (when: string): Entry => [
  when,
  1,
  'STAMP',
  { de: 'Stempel für einen Kaffee', en: 'Stamp for a coffee' },
  { pool: 'SC' },
]

const entries: Entry[] = [
  [
    '@-1d 08:12',
    12,
    'PURCHASE',
    { de: 'Einkauf bei Dorva Mitte', en: 'Purchase at Dorva Mitte' },
    { metadata: { has_digital_receipt: true, receipt_id: 301 } },
  ],
  stamp('@-1d 08:12'),
  ['@-3d 16:40', -100, 'REWARD', { de: 'Prämie: Melange', en: 'Reward: Melange' }],
  ['@-4d 09:05', 15, 'PURCHASE', { de: 'Einkauf bei Dorva Ring', en: 'Purchase at Dorva Ring' }, { shop: 'Dorva Ring' }],
  ['@-6d 12:30', 0, 'PROFILE', { de: 'Lieblingsgröße geändert', en: 'Favourite size changed' }],
  stamp('@-8d 07:55'),
  visitTo('Mitte', '@-8d 07:55', 9),
  visit('@-11d 10:20', 24, 'Brunch zu zweit', 'Brunch for two'),
  ['@-14d 18:02', 10, 'WALLET_TRANSFER', { de: '{{pointNamePlural}} von Jonas', en: '{{pointNamePlural}} from Jonas' }],
  stamp('@-15d 08:30'),
  visitTo('Mitte', '@-15d 08:30', 5),
  visit('@-19d 15:45', 14, 'Torte und Melange', 'Cake and Melange'),
  ['@-22d 11:00', 50, 'PROFILE', { de: 'Geburtstag eingetragen', en: 'Birthday added' }],
  visitTo('Neubau Süd', '@-25d 08:05', 6),
  ['@-28d 19:20', -25, 'WALLET_TRANSFER', { de: '{{pointNamePlural}} verschenkt', en: '{{pointNamePlural}} given away' }],
  visit('@-30d 09:10', 13, 'Bohnen für zu Hause', 'Beans for home'),
  visitTo('Neubau Süd', '@-33d 08:02', 5),
  ['@-36d 14:15', 5, 'COUPON', { de: 'Code vom Hofmarkt', en: 'Code from the courtyard market' }],
  visitTo('Augarten', '@-40d 10:50', 18),
  [
    '@-44d 09:00',
    0,
    'VAT_REFUND',
    { de: 'Rechnung für die Steuer angefordert', en: 'Invoice for tax requested' },
    { metadata: { type: 'vat_refund', identifier: 'DV-2041' } },
  ],
  ['@-47d 17:35', 20, 'INVITE', { de: 'Greta ist jetzt dabei', en: 'Greta has joined' }],
  ...[
    '@-51d',
    '@-56d',
    '@-60d',
    '@-65d',
    '@-71d',
    '@-76d',
    '@-82d',
    '@-88d',
    '@-95d',
    '@-101d',
    '@-108d',
    '@-115d',
    '@-123d',
    '@-130d',
    '@-138d',
    '@-147d',
    '@-155d',
    '@-164d',
    '@-172d',
  ].map(
    (day, i): Entry =>
      visitTo(
        ['Mitte', 'Neubau Süd', 'Augarten', 'Prater'][i % 4],
        `${day} ${['08:10', '12:25', '16:05'][i % 3]}`,
        14 + ((i * 7) % 17),
      ),
  ),
  ['@-180d 13:00', -150, 'REWARD', { de: 'Prämie: Dorva-Tasse', en: 'Reward: Dorva mug' }],
  ['@-200d 10:00', 25, 'WELCOME', { de: 'Willkommen im Treueclub', en: 'Welcome to the club' }],
]

/** Mila's activities of the last six months, newest first. Their points add up to her balance. */
const ofMila: Activity[] = entries.map(([created, points, activity_code, message, more = {}], i) => {
  const shop = more.shop ? { title: more.shop } : null
  return {
    uuid: `5d0c2b1e-0000-4000-8000-${String(i + 1).padStart(12, '0')}`,
    message,
    points: Math.abs(points),
    pointsText: pointsText(points, more.pool),
    activity_class: points > 0 ? 0 : points < 0 ? 1 : 2,
    activity_code,
    point_pool_type: more.pool ?? 'GN',
    created,
    shop,
    customer_relationship: { shop },
    metadata: more.metadata ?? {},
  }
})

const ofJonas: Activity[] = [
  {
    uuid: '5d0c2b1e-1111-4000-8000-000000000001',
    message: { de: 'Erster Einkauf', en: 'First purchase' },
    points: 40,
    pointsText: pointsText(40),
    activity_class: 0,
    activity_code: 'PURCHASE',
    point_pool_type: 'GN',
    created: '@-9d 12:10',
    shop: null,
    customer_relationship: { shop: null },
    metadata: {},
  },
]

const further = (activity: Activity, number: number): Activity => ({
  ...activity,
  uuid: `5d0c2b1e-2222-4000-8000-${String(number).padStart(12, '0')}`,
  created: `@-${200 + number}d 10:00`,
  metadata: {},
})

export const activities = customerData(options => ({ mila: filledUp(ofMila, options, further), jonas: ofJonas }), [])

export function pointsText(points: number, pool?: PoolType): Text {
  const count = Math.abs(points)
  if (!count) return ''
  const sign = points < 0 ? '−' : '+'
  if (pool === 'SC') return { de: `${sign}${count} Stempel`, en: `${sign}${count} ${count === 1 ? 'stamp' : 'stamps'}` }
  return `${sign}${count} {{pointName${count === 1 ? 'Singular' : 'Plural'}}}`
}
