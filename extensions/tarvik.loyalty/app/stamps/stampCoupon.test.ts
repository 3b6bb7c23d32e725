import { requestFailure } from '@app/resources'
import { loadTexts } from '../../test/loadTexts'
import { explainAnswer, readStampCoupon } from './stampCoupon'

test.each([
  ["the app reads the code from a stamp coupon's link", 'https://dorva.example/a/b/c/CODE/', 'CODE'],
  [`a stamp coupon's link doesn't have to start with "https://"`, 'a/b/c/d/e/f/CODE/', 'CODE'],
  ["a text without a slash at the end isn't a stamp coupon", 'a/b/c/d/e/f/CODE', undefined],
  ["a link with too many parts isn't a stamp coupon", 'https://dorva.example/a/b/c/d/CODE/', undefined],
  ["a link without a code isn't a stamp coupon", 'https://dorva.example/a/b/c//', undefined],
  // The code becomes part of a URL, where ".." would lead to another path.
  [`a link with ".." in place of the code isn't a stamp coupon`, 'https://dorva.example/a/b/c/../', undefined],
  ["an empty string isn't a stamp coupon", '', undefined],
])('%s', (_, scanned, code) => expect(readStampCoupon(scanned)).toBe(code))

test.each([
  ['the server explains why', { code: 'COUPON_NOT_VALID', message: 'Valid from Saturday' }, 'Valid from Saturday'],
  ['they were blocked', { code: 'USER_BLOCKED' }, 'You were blocked'],
  ['they have to wait', { code: 'COUPON_THROTTLE_LIMIT_REACHED', wait: 5400 }, '01:30:00'],
  ['the server is busy', requestFailure('refused', 429, { detail: 'Expected available in 30 seconds.' }), '30 seconds'],
  ['they have no connection', requestFailure('offline'), 'No internet connection'],
  ['the response was lost', requestFailure('network'), 'may be there already'],
])('if a stamp coupon brings no stamp, customers learn the reason if %s', (_, answer, text) => {
  loadTexts()
  expect(explainAnswer(answer)[1]).toContain(text)
})
