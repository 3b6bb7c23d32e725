/*
 * Tests the conversion between dates and the text of the browser's input, including unfinished
 * years and limits, in local time.
 */
import { fromInputText, isWithin, toInputText } from './inputText'

/**
 * The hour and the minute have one digit, so the expected texts also show the added zeros.
 */
const date = new Date(2026, 2, 29, 7, 5)

test.each([
  ['choosing a date keeps the time', 'date', '2026-03-29', '1990-12-01', new Date(1990, 11, 1, 7, 5)],
  ['choosing a time keeps the date', 'time', '07:05', '23:59', new Date(2026, 2, 29, 23, 59)],
  [
    'the date and the time can be chosen together',
    'datetime',
    '2026-03-29T07:05',
    '2026-04-01T10:00',
    new Date(2026, 3, 1, 10, 0),
  ],
] as const)('%s', (_, mode, shown, typed, chosen) => {
  expect(toInputText(date, mode)).toBe(shown)
  expect(fromInputText(typed, mode, date)).toEqual(chosen)
  expect(fromInputText('', mode, date)).toBeNull()
})

/**
 * Calculated from today, because the century that is chosen depends on the current year.
 */
const inTwoYears = new Date().getFullYear() + 2

// "0199" doesn't begin with two zeros, so it gets no century, and its leading zero marks it as
// unfinished.
test.each([
  ['a year that is typed as 90 counts as 1990', '0090-05-17', 1990],
  ['a year that is typed as 10 counts as 2010', '0010-05-17', 2010],
  ['a year that is typed with two digits can mean the year after next', `00${inTwoYears % 100}-05-17`, inTwoYears],
  ['no date is chosen while the year has only three digits', '0199-05-17', undefined],
])('%s', (_, typed, year) => {
  expect(fromInputText(typed, 'date', date)?.getFullYear()).toBe(year)
  expect(fromInputText(`${typed}T10:00`, 'datetime', date)?.getFullYear()).toBe(year)
})

// 7:00 on the 29th is before the minimum of 12:00, and 7:00 on the 30th is after the maximum of
// 0:00. Both pass, because only the days are compared.
test('the first and the last allowed day can be chosen, even if the limits also contain a time of day', () => {
  const limits = { minimumDate: new Date(2026, 2, 29, 12), maximumDate: new Date(2026, 2, 30, 0) }
  const days = [28, 29, 30, 31].map(day => isWithin(new Date(2026, 2, day, 7), 'date', limits))
  expect(days).toEqual([false, true, true, false])
})
