import { changedAmount, sanitizeByCurrencyFormat, sanitizeByIntegerFormat } from './amountText'

const rules = { mode: 'integer', decimalDelimiter: ',', maxLength: 6 }
const money = { ...rules, mode: 'currency' }

test.each([
  ['a 0 typed into an empty field is ignored', '', '0', rules, ''],
  ['a typed digit is added to the amount', '5', '50', rules, '50'],
  ['a 0 typed in front of the amount stays at first', '5', '05', rules, '05'],
  ['a 0 in front of the amount disappears with the next digit', '05', '051', rules, '51'],
  ['a 0 in front of an amount of money disappears with the decimals', '05', '05,1', money, '5,1'],
  ['an amount above the maximum becomes the maximum', '15', '150', { ...rules, max: 100 }, '100'],
  ['a whole amount above a maximum of 12.5 becomes 12', '2', '20', { ...rules, max: 12.5 }, '12'],
  ['a whole amount loses its decimals', '', '1.5', rules, '1'],
  ['an amount with too many digits is rejected', '123456', '1234567', rules, null],
  ['typing a minus after a whole amount clears the field', '5', '5-', rules, ''],
  ['a whole amount of 20 digits stays exact', '', '12345678901234567890', { ...rules, maxLength: 20 }, '12345678901234567890'],
  ['money keeps the 0 at its end: "12,50"', '', '12,50', money, '12,50'],
  ['a point typed in an amount of money becomes a comma', '1', '1.5', money, '1,5'],
  ['a comma stays until its decimals are typed', '1', '1.', money, '1,'],
  ['money has at most two decimals', '1,55', '1,555', money, '1,55'],
  ['a point stays a point if the app uses it for decimals', '1', '1.5', { ...money, decimalDelimiter: '.' }, '1.5'],
  ['typing a minus after an amount of money sets it to 0', '5', '5-', money, '0'],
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

test('whole amounts contain only digits', () => {
  expect(['a0', '0a1'].map(sanitizeByIntegerFormat)).toEqual(['', '01'])
})
