import { drawQrCode } from './drawQrCode'

test('the smallest QR code starts with the corner pattern that scanners look for', () => {
  const { size, drawing } = drawQrCode('STERN5')!
  expect(size).toBe(21)
  expect(drawing).toMatch(/^M0 0h7v1h-7z.*M0 1h1v1h-1zM6 1h1v1h-1z/)
})

test.each([
  ['an empty value', '', false],
  ['the longest value', 'x'.repeat(2331), true],
  ['a longer value', 'x'.repeat(2332), false],
  ['a value with as many two-byte letters', 'ü'.repeat(1200), false],
])('whether a QR code can be drawn for %s: %s', (_, value, drawn) => expect(drawQrCode(value) !== null).toBe(drawn))
