import { type Style, setVariables } from '@app/kit'
import { StyleSheet } from 'react-native'
import { styleSheet } from '..'

const hairline = StyleSheet.hairlineWidth
const buttons = { primaryButtonBackgroundColor: 'fill', primaryButtonBorderColor: 'edge' }

test.each([
  ['the coupon field has a border even if buttons have none', 0, { borderWidth: 2, borderColor: 'fill' }, 0],
  ["the coupon field's border is as thin as the buttons' border", 1, { borderWidth: hairline, borderColor: 'edge' }, hairline],
  ["the coupon field's border is as wide as the buttons' border", 3, { borderWidth: 3, borderColor: 'edge' }, 3],
])('%s', (_, buttonBaseBorderWidth, input, button) => {
  setVariables({ ...buttons, buttonBaseBorderWidth })
  const { textInputStyle, redeemCouponButtonStyle } = styleSheet['tarvik.loyalty.LoyaltyScreen']()
  expect(textInputStyle).toMatchObject(input)
  expect(redeemCouponButtonStyle).toMatchObject({ borderWidth: button, borderLeftWidth: 0 })
})

test.each<[string, Style, number]>([
  ['the points badge has the corner radius from the theme', { pointsBorderRadius: 4 }, 4],
  ['the corner radius of the points badge can be set in the format of older themes', { pointsBorderRadius: { fontSize: 6 } }, 6],
])('%s', (_, variables, expected) => {
  setVariables(variables)
  expect(styleSheet['tarvik.loyalty.LoyaltyPoints']().container.borderRadius).toBe(expected)
})
