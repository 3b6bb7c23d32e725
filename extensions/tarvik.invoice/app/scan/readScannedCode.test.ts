import { readScannedCode } from './readScannedCode'

const austrian = '_R1-AT0_DORVA-1_1001_2026-01-15T10:12:13_0,00_0,00_12,50_0,00_0,00_dHVy_C1_cHJl_c2ln'
const german = 'V0;DORVA-2;Kassenbeleg-V1;Beleg^12.50_0.00_0.00_0.00_0.00^12.50:Bar;18;112;t1;t2;alg;time;sig;key'
const coupon = 'https://dorva.example/app/dorva/c/STERN5/'

const receipt = { kind: 'receipt' }
const other = { kind: 'other' }
const code = (text: string) => ({ kind: 'coupon', code: text })
const both = { rksvEnabled: true, couponEnabled: true }

test.each([
  ['an Austrian receipt', austrian, {}, receipt],
  ['one with a part too many', `${austrian}_`, {}, other],
  ['a German receipt of twelve parts', german, {}, receipt],
  ['of thirteen', `${german};`, {}, receipt],
  ['of fourteen', `${german};;`, {}, other],
  ["what the client's expression takes", 'BON 17', { preprocess_regex: '^BON' }, receipt],
  ['what it does not take', austrian, { preprocess_regex: '^BON' }, other],
  ['a German receipt in spite of it', german, { preprocess_regex: '^BON' }, receipt],
  ['a receipt with a broken expression', austrian, { preprocess_regex: '(' }, receipt],
  ['a coupon', coupon, {}, code('STERN5')],
  ['an address with a part too many', `${coupon}/`, {}, other],
  ['the first pattern that matches', 'c=A&d=B', { coupon_regex_patterns: ['[', 'x=(.)', 'd=(.)', 'c=(.)'] }, code('B')],
  ['a pattern without a group', 'c=A', { coupon_regex_patterns: ['c='] }, code('')],
  ['a coupon that no pattern takes', coupon, { coupon_regex_patterns: ['['] }, other],
])('the scanner tells receipts, coupons and other codes apart: %s', (_, text, settings, expected) => {
  expect(readScannedCode(text, both, settings)).toEqual(expected)
})

test('a type of code that the client doesn’t accept is ignored', () => {
  expect(readScannedCode(austrian, { couponEnabled: true }, {})).toEqual(other)
  expect(readScannedCode(coupon, { rksvEnabled: true }, {})).toEqual(other)
})
