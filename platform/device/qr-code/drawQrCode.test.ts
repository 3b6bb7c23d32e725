import { drawQrCode } from './drawQrCode'

test('the smallest QR code starts with the corner pattern that scanners look for', () => {
  const { size, drawing } = drawQrCode('STERN5')!
  expect(size).toBe(21)
  expect(drawing).toMatch(/^M0 0h7v1h-7z.*M0 1h1v1h-1zM6 1h1v1h-1z/)
})

test.each([
  ['no QR code is drawn for an empty string', '', false],
  ['a QR code can contain 2331 letters', 'x'.repeat(2331), true],
  ["a QR code can't contain 2332 letters", 'x'.repeat(2332), false],
  ["a QR code can't contain 1200 umlauts, because each counts as two letters", 'ü'.repeat(1200), false],
])('%s', (_, value, drawn) => expect(drawQrCode(value) !== null).toBe(drawn))
