import { ageOf } from '.'

test.each([
  ['was stored an hour ago', -3_600_000, 3_600_000],
  ['was stored just now', 0, 0],
  ['was stored just before the clock was set back by a few seconds', 3000, 0],
  ['was stored while the clock was ahead', 60_000, Number.NaN],
])('ageOf returns the age of a time that %s', (_, difference, age) => {
  jest.useFakeTimers()
  expect(ageOf(Date.now() + difference)).toBe(age)
})
