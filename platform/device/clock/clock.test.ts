import { ageOf } from '.'

test.each([
  ['was noted an hour ago', -3_600_000, 3_600_000],
  ['was noted now', 0, 0],
  ['was noted just before the clock was corrected by seconds', 3000, 0],
  ['was noted while the clock was ahead', 60_000, Number.NaN],
])('ageOf returns the age of a time that %s', (_, difference, age) => {
  jest.useFakeTimers()
  expect(ageOf(Date.now() + difference)).toBe(age)
})
