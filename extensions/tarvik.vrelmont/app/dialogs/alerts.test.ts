import { splitWait } from './alerts'

test.each([
  ['a waiting time of 25 hours, 1 minute and 1 second is split into 1 day and 01:01:01', 86_400 + 3661, 1, '01:01:01'],
  ['a waiting time of 59 seconds is split into 0 days and 00:00:59', 59, 0, '00:00:59'],
  ["a waiting time of 31 days isn't converted to a month", 31 * 86_400, 31, '00:00:00'],
])('%s', (_, seconds, count, waitTime) => {
  expect(splitWait(seconds)).toEqual({ count, waitTime })
})
