import { ageOf } from '.'

test.each([
  ['a time that was stored an hour ago is an hour old', -3_600_000, 3_600_000],
  ['a time that was stored just now has the age 0', 0, 0],
  ['a time that is a few seconds in the future, because the clock was set back, has the age 0', 3000, 0],
  ['a time that is a minute in the future has no age', 60_000, Number.NaN],
])('%s', (_, difference, age) => {
  jest.useFakeTimers()
  expect(ageOf(Date.now() + difference)).toBe(age)
})
