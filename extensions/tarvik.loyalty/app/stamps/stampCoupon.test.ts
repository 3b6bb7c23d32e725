import { readStampCoupon } from './stampCoupon'

test.each([
  ['https://dorva.example/a/b/c/CODE/', 'CODE'],
  ['a/b/c/d/e/f/CODE/', 'CODE'],
  ['a/b/c/d/e/f/CODE', undefined],
  ['https://dorva.example/a/b/c/d/CODE/', undefined],
  ['https://dorva.example/a/b/c//', undefined],
  // It would lead to another address of the server.
  ['https://dorva.example/a/b/c/../', undefined],
  ['', undefined],
])('%j holds the stamp %j', (scanned, code) => expect(readStampCoupon(scanned)).toBe(code))
