import { loadTexts } from '../../../test/loadTexts'
import { findNewestCodes, getCodesLink, getCodesText, getEncodedValue, getValidity } from './promoCodes'

const codes = 'A$&1, B2'

test('promo codes keep their special characters in barcodes and links', () => {
  expect(getCodesText({ activated_promo_codes: [{ code: 'A$&1' }, null, { code: 'B2' }] as any })).toBe(codes)
  expect(getEncodedValue(codes, '77', '{{customerId}}:{{promoCode}}')).toBe(`77:${codes}`)
  expect(getEncodedValue(codes, '77', ' ')).toBe(codes)

  const promo_redeem_types = [{ type: 'LINK', uri: 'https://shop.example/?c={{promoCode}}&id={{customerId}}' }]
  expect(getCodesLink({ id: 1, promo_redeem_types }, codes, '7 7')).toBe('https://shop.example/?c=A%24%261%2C%20B2&id=7%207')
})

test.each([
  [
    'redeemed promo codes show when they were redeemed',
    { fetched_promo_codes: [], created: '2026-12-01T10:00:00' },
    ['Redeemed on: 01.12.2026'],
    false,
  ],
  [
    'valid promo codes show until when they can be used',
    { expiration_date: '2126-12-31T18:30:00' },
    ['Valid until: 31.12.2126 18:30:00'],
    false,
  ],
  ['expired promo codes say that they have expired', { expiration_date: '2020-01-01', created: '2019-01-01' }, ['Expired'], true],
  ['promo codes with an invalid date show no date', { expiration_date: 'soon' }, [], false],
])('%s', (_, record, lines, isExpired) => {
  loadTexts()
  expect(getValidity(record)).toEqual({ lines, isExpired })
})

test('a reward shows its codes that are valid longest, even if the list contains an empty record', () => {
  const [old, latest] = ['2026-12-01', '2027-01-31'].map(expiration_date => ({ bounty: { id: 104 }, expiration_date }))
  expect(findNewestCodes([null, latest, old] as any, '104')).toBe(latest)
})
