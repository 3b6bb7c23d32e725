import { drawBars, encodeBars } from './encodeBars'

test.each([
  ['a number can be shown as a CODE128 barcode', '1000123', 'CODE128', true],
  ['capital letters, digits and hyphens can be shown as a CODE39 barcode', 'STERN-5', 'CODE39', true],
  ['a number with a correct check digit can be shown as an EAN13 barcode', '4006381333931', 'EAN13', true],
  ["a text with umlauts can't be shown as a barcode", 'Grüße', 'CODE39', false],
  ["a text with a capital É can't be shown as a barcode", 'CAFÉ10', 'CODE128', false],
  ["an empty string can't be shown as a barcode", '', 'CODE128', false],
])('%s', (_, value, format, drawn) => {
  const bars = encodeBars(value, format)
  expect(bars !== null && /^1[01]+$/.test(bars)).toBe(drawn)
})

test.each([
  ['lower-case letters', 'Kaffee7'],
  ['a comma', 'A1, B2'],
  ['a hash sign', 'KAFFEE#7'],
])("a text with %s becomes a CODE128 barcode, because CODE39 can't show it", (_, value) => {
  const code128 = encodeBars(value, 'CODE128')
  expect(code128).toMatch(/^1[01]+$/)
  expect([encodeBars(value, 'CODE39'), encodeBars(value, 'code39')]).toEqual([code128, code128])
})

test.each([
  ['its EAN13 check digit is wrong', '4006381333932', 'EAN13'],
  ['the name of its format is misspelt', '1000123', 'CODE_128'],
])('a number becomes a CODE128 barcode if %s', (_, value, format) => {
  jest.spyOn(console, 'warn').mockImplementation()
  expect(encodeBars(value, format)).toMatch(/^1[01]+$/)
  expect(encodeBars(value, format)).toBe(encodeBars(value, 'CODE128'))
})

test('adjacent black bars are drawn as one', () => expect(drawBars('1101', 8)).toBe('M0 0h2v8h-2zM3 0h1v8h-1z'))
