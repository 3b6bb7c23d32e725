import { changedAmount, sanitizeByCurrencyFormat, sanitizeByIntegerFormat } from './amountText'

const rules = { mode: 'integer', decimalDelimiter: ',', maxLength: 6 }
const money = { ...rules, mode: 'currency' }

test.each([
  ['', '0', rules, ''],
  ['5', '50', rules, '50'],
  ['5', '05', rules, '05'],
  ['05', '051', rules, '51'],
  ['05', '05,1', money, '5,1'],
  ['15', '150', { ...rules, max: 100 }, '100'],
  ['2', '20', { ...rules, max: 12.5 }, '12'],
  ['', '1.5', rules, '1'],
  ['123456', '1234567', rules, null],
  ['5', '5-', rules, ''],
  ['', '12345678901234567890', { ...rules, maxLength: 20 }, '12345678901234567890'],
  ['', '12,50', money, '12,50'],
  ['1', '1.5', money, '1,5'],
  ['1', '1.', money, '1,'],
  ['1,55', '1,555', money, '1,55'],
  ['1', '1.5', { ...money, decimalDelimiter: '.' }, '1.5'],
  ['5', '5-', money, '0'],
])('after "%s", typing "%s" gives the right amount', (amount, text, given, expected) => {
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
