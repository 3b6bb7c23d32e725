import type { Text } from '../customers/belongings'

/** What a coupon gives, or why it is refused. */
export interface Coupon {
  code: string
  points?: number
  /** The points count at this shop only. */
  shop?: number
  stamps?: number
  messages?: Text[]
  refusal?: { code: string; wait?: number; message?: Text }
  /** The server breaks down over it. */
  breaks?: boolean
}

const refused = (code: string, refusal: string, more = {}): Coupon => ({ code, refusal: { code: refusal, ...more } })

export const coupons: Coupon[] = [
  { code: 'STERN5', points: 5 },
  { code: 'SHOP10', points: 10, shop: 1 },
  { code: 'STAMP1', stamps: 1 },
  { code: 'STAMP2', stamps: 1 },
  { code: 'STAMP3', stamps: 1 },
  {
    code: 'INFO',
    messages: [
      { de: 'Deine Bohnen liegen an der Bar bereit.', en: 'Your beans are waiting at the bar.' },
      { de: 'Bitte bis Samstag abholen.', en: 'Please pick them up by Saturday.' },
    ],
  },
  { code: 'ZERO' },
  refused('WAIT', 'COUPON_THROTTLE_LIMIT_REACHED', { wait: 90061 }),
  refused('PAUSED', 'COUPON_NOT_ACTIVE'),
  refused('EXPIRED', 'COUPON_NOT_VALID'),
  refused('BLOCKED', 'USER_BLOCKED'),
  refused('BACKEND1', 'COUPON_BACKEND_FAULTY_CREDENTIALS'),
  refused('BACKEND2', 'COUPON_BACKEND_FAILED_REQUEST'),
  refused('BACKEND3', 'COUPON_BACKEND_FAULTY_CONFIG'),
  refused('BACKEND4', 'COUPON_BACKEND_NO_MATCHING_BUNDLE'),
  refused('MESSAGE', 'COUPON_NOT_VALID', {
    message: {
      de: 'Dieser Code gilt erst ab dem nächsten Hofmarkt.',
      en: 'This code is valid from the next courtyard market.',
    },
  }),
  { code: 'HTML', breaks: true },
]
