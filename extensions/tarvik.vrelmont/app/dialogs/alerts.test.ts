import { splitWait } from './alerts'

test.each([
  [86_400 + 3661, 1, '01:01:01'],
  [59, 0, '00:00:59'],
  [31 * 86_400, 31, '00:00:00'],
])('a waiting time of %d seconds is split into %d days and %s', (seconds, count, waitTime) => {
  expect(splitWait(seconds)).toEqual({ count, waitTime })
})
