import { readScannedCode } from './readScannedCode'

const austrian = '_R1-AT0_DORVA-1_1001_2026-01-15T10:12:13_0,00_0,00_12,50_0,00_0,00_dHVy_C1_cHJl_c2ln'
const german = 'V0;DORVA-2;Kassenbeleg-V1;Beleg^12.50_0.00_0.00_0.00_0.00^12.50:Bar;18;112;t1;t2;alg;time;sig;key'
const coupon = 'https://dorva.example/app/dorva/c/STERN5/'

const receipt = { kind: 'receipt' }
const other = { kind: 'other' }
const code = (text: string) => ({ kind: 'coupon', code: text })
const both = { rksvEnabled: true, couponEnabled: true }

test.each([
  ['an Austrian receipt is recognised', austrian, {}, receipt],
  ["an Austrian receipt isn't recognised if its code has a field too many", `${austrian}_`, {}, other],
  ['a German receipt is recognised if its code has twelve fields', german, {}, receipt],
  ['a German receipt is recognised if its code has thirteen fields', `${german};`, {}, receipt],
  ["a German receipt isn't recognised if its code has fourteen fields", `${german};;`, {}, other],
  ["a code that matches the client's regular expression counts as a receipt", 'BON 17', { preprocess_regex: '^BON' }, receipt],
  ["an Austrian receipt must match the client's regular expression", austrian, { preprocess_regex: '^BON' }, other],
  [
    "a German receipt is recognised even if it doesn't match the client's regular expression",
    german,
    { preprocess_regex: '^BON' },
    receipt,
  ],
  [
    "an Austrian receipt is recognised even if the client's regular expression is invalid",
    austrian,
    { preprocess_regex: '(' },
    receipt,
  ],
  ['a coupon is recognised', coupon, {}, code('STERN5')],
  ["a coupon with a part too many isn't recognised", `${coupon}/`, {}, other],
  [
    "the first of the client's patterns that matches finds the coupon's code",
    'c=A&d=B',
    { coupon_regex_patterns: ['[', 'x=(.)', 'd=(.)', 'c=(.)'] },
    code('B'),
  ],
  [
    "a coupon's code is empty if the client's regular expression has no capturing group",
    'c=A',
    { coupon_regex_patterns: ['c='] },
    code(''),
  ],
  ["a coupon isn't recognised if none of the client's patterns matches", coupon, { coupon_regex_patterns: ['['] }, other],
])('%s', (_, text, settings, expected) => {
  expect(readScannedCode(text, both, settings)).toEqual(expected)
})

test("a type of code that the client doesn't accept is ignored", () => {
  expect(readScannedCode(austrian, { couponEnabled: true }, {})).toEqual(other)
  expect(readScannedCode(coupon, { rksvEnabled: true }, {})).toEqual(other)
})
