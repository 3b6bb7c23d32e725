import { readStampCoupon } from './stampCoupon'

test.each([
  ['https://dorva.example/a/b/c/CODE/', 'CODE'],
  ['a/b/c/d/e/f/CODE/', 'CODE'],
  ['a/b/c/d/e/f/CODE', undefined],
  ['https://dorva.example/a/b/c/d/CODE/', undefined],
  ['https://dorva.example/a/b/c//', undefined],
  // ".." would lead to another address on the server.
  ['https://dorva.example/a/b/c/../', undefined],
  ['', undefined],
])('the scanned text %j contains the stamp code %j', (scanned, code) => expect(readStampCoupon(scanned)).toBe(code))
