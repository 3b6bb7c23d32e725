import { getCodesLink, getCodesText, getEncodedValue } from './promoCodes'

const codes = 'A$&1, B2'

test('codes keep every sign in what a scanner reads and in the link to a shop', () => {
  expect(getCodesText({ activated_promo_codes: [{ code: 'A$&1' }, { code: 'B2' }] })).toBe(codes)
  expect(getEncodedValue(codes, '77', '{{customerId}}:{{promoCode}}')).toBe(`77:${codes}`)
  expect(getEncodedValue(codes, '77', ' ')).toBe(codes)

  const promo_redeem_types = [{ type: 'LINK', uri: 'https://shop.example/?c={{promoCode}}&id={{customerId}}' }]
  expect(getCodesLink({ id: 1, promo_redeem_types }, codes, '7 7')).toBe('https://shop.example/?c=A%24%261%2C%20B2&id=7%207')
})
