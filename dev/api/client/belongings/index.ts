import type { Belongings, Receipt } from '../../customers/belongings'
import { pointsText } from '../../customers/movePoints'
import { activities } from './activities'
import { inbox } from './inbox'
import { newcomer } from './newcomer'

const receipt = (id: number, when: string, total: number, savings: number, more: Partial<Receipt> = {}): Receipt => ({
  id,
  time_and_date: when,
  created: when,
  total,
  savings,
  valid: true,
  is_favourite: false,
  pdf_file: null,
  html_file: null,
  image: null,
  ...more,
})

const mila: Belongings = {
  ...newcomer(),
  activities,
  expiring: [
    { uuid: 'lot-1', remaining_points: 40, expiration_date: '@+20d' },
    { uuid: 'lot-2', remaining_points: 25, expiration_date: '@+27d' },
  ],
  shopPoints: { 1: 12, 2: 45 },
  poolPoints: { 2: 3, 3: 18, 4: 25, 5: 2, 6: 350 },
  transfers: [
    {
      id: 601,
      points: 20,
      transfer_type: 'SEND_POINTS',
      status: 'AVAILABLE',
      invalidation_date: null,
      expiration_timestamp: '@+6d',
    },
    {
      id: 602,
      points: 25,
      transfer_type: 'SEND_POINTS',
      status: 'REDEEMED',
      invalidation_date: '@-27d',
      expiration_timestamp: '@-21d',
    },
    {
      id: 603,
      points: 15,
      transfer_type: 'SEND_POINTS',
      status: 'EXPIRED',
      invalidation_date: null,
      expiration_timestamp: '@-40d',
    },
  ],
  rewards: { 108: { activated: true }, 112: { redeemed: 1 }, 203: { participates: true, rank: 4 } },
  favourites: [{ id: 801, reward: 101 }],
  promoCodes: [
    { id: 501, reward: 104, codes: ['SAVE10'], expiration_date: '@+20d' },
    { id: 502, reward: 116, codes: ['A1', 'B2'], created: '@-35d' },
  ],
  receipts: [
    receipt(301, '@-1d 08:12', 12.5, 1.2, { pdf_file: '/media/receipt.pdf', is_favourite: true }),
    receipt(302, '@-4d 09:05', 15.8, 0.9, { html_file: '/media/receipt.html' }),
    receipt(303, '@-11d 10:20', 24.8, 2.4, { image: '/media/receipt-1.jpg', valid: null }),
    receipt(304, '@-19d 15:45', 14.1, 0),
    receipt(305, '@-30d 09:10', 13.9, 1.3, { image: '/media/receipt-2.jpg', valid: false }),
    receipt(306, '@-44d 09:00', 0, 4.6, { html_file: '/media/receipt.html' }),
  ],
  archive: [
    { id: 401, created: '@-11d 10:32', image: '/media/receipt-1.jpg' },
    { id: 402, created: '@-30d 09:21', image: '/media/receipt-2.jpg' },
  ],
  inbox,
  submissions: [
    {
      id: 901,
      form: 7,
      created: '@-60d 11:20',
      data: {
        first_name: 'Mila',
        visit: '@day-61',
        topic: 'coffee',
        text: 'Die neue Röstung ist wunderbar!',
        stars: 5,
        again: true,
      },
    },
    {
      id: 902,
      form: 7,
      created: '@-12d 18:05',
      data: { first_name: 'Mila', topic: 'room', text: 'Am Fenster wäre eine zweite Steckdose schön.', stars: 4, again: true },
    },
  ],
}

const jonas: Belongings = {
  ...newcomer(),
  poolPoints: { 2: 1 },
  activities: [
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
  ],
}

/** By the account's name. Whoever is missing here starts like a new customer. */
export const belongings: Record<string, Belongings> = { mila, jonas }
