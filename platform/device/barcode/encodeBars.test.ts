import { drawBars, encodeBars } from './encodeBars'

test.each([
  ['1000123', 'CODE128', true],
  ['STERN-5', 'CODE39', true],
  ['4006381333931', 'EAN13', true],
  ['Grüße', 'CODE39', false],
  ['', 'CODE128', false],
])('whether %j can be encoded as %s: %s', (value, format, drawn) => {
  const bars = encodeBars(value, format)
  expect(bars !== null && /^1[01]+$/.test(bars)).toBe(drawn)
})

test.each(['Kaffee7', 'A1, B2', 'KAFFEE#7'])('"%s" becomes a CODE128 barcode, because CODE39 can\'t encode it', value =>
  expect(encodeBars(value, 'CODE39')).toBe(encodeBars(value, 'CODE128')),
)

test.each([
  ['4006381333932', 'EAN13'],
  ['1000123', 'CODE_128'],
])("%s becomes a CODE128 barcode, because the format %s is unknown or can't encode it", (value, format) => {
  jest.spyOn(console, 'warn').mockImplementation()
  expect(encodeBars(value, format)).toBe(encodeBars(value, 'CODE128'))
})

test('draws adjacent black bars as one', () => expect(drawBars('1101', 8)).toBe('M0 0h2v8h-2zM3 0h1v8h-1z'))
