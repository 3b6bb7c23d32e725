import { ageOf } from '.'

test.each([
  ['an hour ago', -3_600_000, 3_600_000],
  ['now', 0, 0],
  ['by a clock that has corrected itself', 3000, 0],
  ['by a clock that was ahead', 60_000, Number.NaN],
])('the age of what was noted %s', (_, difference, age) => {
  jest.useFakeTimers()
  expect(ageOf(Date.now() + difference)).toBe(age)
})
