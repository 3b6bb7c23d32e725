import { readStampCoupon } from './stampCoupon'

test.each([
  ['https://dorva.example/a/b/c/CODE/', 'CODE'],
  ['a/b/c/d/e/f/CODE/', 'CODE'],
  ['a/b/c/d/e/f/CODE', undefined],
  ['https://dorva.example/a/b/c/d/CODE/', undefined],
  ['https://dorva.example/a/b/c//', undefined],
  // As a part of the request's address, ".." would lead to another address on the server.
  ['https://dorva.example/a/b/c/../', undefined],
  ['', undefined],
])('from the scanned text %j, the app reads the stamp coupon’s code %j', (scanned, code) =>
  expect(readStampCoupon(scanned)).toBe(code),
)
