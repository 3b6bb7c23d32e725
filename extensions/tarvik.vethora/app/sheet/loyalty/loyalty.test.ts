import { type Style, setVariables } from '@app/kit'
import { StyleSheet } from 'react-native'
import { styleSheet } from '..'

const hairline = StyleSheet.hairlineWidth
const buttons = { primaryButtonBackgroundColor: 'fill', primaryButtonBorderColor: 'edge' }

test.each([
  [0, { borderWidth: 2, borderColor: 'fill' }, 0],
  [1, { borderWidth: hairline, borderColor: 'edge' }, hairline],
  [3, { borderWidth: 3, borderColor: 'edge' }, 3],
])(
  'the coupon field has the same border as buttons (%d px), and a visible one if buttons have none',
  (buttonBaseBorderWidth, input, button) => {
    setVariables({ ...buttons, buttonBaseBorderWidth })
    const { textInputStyle, redeemCouponButtonStyle } = styleSheet['tarvik.loyalty.LoyaltyScreen']()
    expect(textInputStyle).toMatchObject(input)
    expect(redeemCouponButtonStyle).toMatchObject({ borderWidth: button, borderLeftWidth: 0 })
  },
)

test.each<[string, Style, number]>([
  ['a plain number', { pointsBorderRadius: 4 }, 4],
  ['a font record, as in older themes', { pointsBorderRadius: { fontSize: 6 } }, 6],
])('the corner radius of the points badge can be %s', (_, variables, expected) => {
  setVariables(variables)
  expect(styleSheet['tarvik.loyalty.LoyaltyPoints']().container.borderRadius).toBe(expected)
})
