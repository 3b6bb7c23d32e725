import { changedAmount, sanitizeByCurrencyFormat, sanitizeByIntegerFormat } from './amountText'

const rules = { mode: 'integer', decimalDelimiter: ',', maxLength: 6 }
const money = { ...rules, mode: 'currency' }

test.each([
  ['a 0 typed into an empty field is ignored', '', '0', rules, ''],
  ['a typed digit is added to the amount', '5', '50', rules, '50'],
  ['typing 0 in front of "5" gives "05"', '5', '05', rules, '05'],
  ['typing 1 after "05" gives "51"', '05', '051', rules, '51'],
  ['typing ",1" after "05" gives "5,1"', '05', '05,1', money, '5,1'],
  ['an amount above the maximum becomes the maximum', '15', '150', { ...rules, max: 100 }, '100'],
  ['a whole number above a maximum of 12.5 becomes 12', '2', '20', { ...rules, max: 12.5 }, '12'],
  ['typing "1.5" gives "1" if only whole numbers are allowed', '', '1.5', rules, '1'],
  ['an amount with too many digits is rejected', '123456', '1234567', rules, null],
  ['typing a minus clears a field for whole numbers', '5', '5-', rules, ''],
  ['a whole number of 20 digits stays exact', '', '12345678901234567890', { ...rules, maxLength: 20 }, '12345678901234567890'],
  ['money keeps the 0 at its end: "12,50"', '', '12,50', money, '12,50'],
  ['a point typed in an amount of money becomes a comma', '1', '1.5', money, '1,5'],
  ['a comma stays until its decimals are typed', '1', '1.', money, '1,'],
  ['money has at most two decimals', '1,55', '1,555', money, '1,55'],
  ['typing "1.5" gives "1.5" if the app uses decimal points', '1', '1.5', { ...money, decimalDelimiter: '.' }, '1.5'],
  ['typing a minus sets a field for money to 0', '5', '5-', money, '0'],
])('%s', (_, amount, text, given, expected) => {
  expect(changedAmount(text, amount, given)).toBe(expected)
})

test.each([
  ['.', '0,'],
  ['00', '0'],
  [',5', '0,5'],
  ['1,2,3', '1,2'],
])('money typed as "%s" becomes "%s"', (text, cleaned) => {
  expect(sanitizeByCurrencyFormat(text, ',')).toBe(cleaned)
})

test('whole numbers contain only digits', () => {
  expect(['a0', '0a1'].map(sanitizeByIntegerFormat)).toEqual(['', '01'])
})
