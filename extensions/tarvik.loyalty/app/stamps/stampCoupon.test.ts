import { readStampCoupon } from './stampCoupon'

test.each([
  ['https://dorva.example/a/b/c/CODE/', 'CODE'],
  ['a/b/c/d/e/f/CODE/', 'CODE'],
  ['a/b/c/d/e/f/CODE', undefined],
  ['https://dorva.example/a/b/c/d/CODE/', undefined],
  ['https://dorva.example/a/b/c//', undefined],
  // The code becomes part of a URL, where ".." would lead to another path.
  ['https://dorva.example/a/b/c/../', undefined],
  ['', undefined],
])('from the scanned text %j, the app reads the stamp coupon’s code %j', (scanned, code) =>
  expect(readStampCoupon(scanned)).toBe(code),
)
