/*
 * Shows a text field with a redeem button beside it. The typed code is kept in home, not here, so
 * the field, the keyboard's done key and the button all work on the same value through
 * home.setCoupon and home.redeemCoupon.
 */
import { Button, bindStyle, Text, TextInput, View, withAlpha } from '@app/kit'
import { ext } from '../../names'
import { t } from '../../texts'
import type { SectionProps } from '../types'

const MAX_LENGTH = 15
const row = { width: '80%', alignSelf: 'center', flexDirection: 'row', marginBottom: 8 }

/** Takes a coupon code that the customer types. */
export const CouponField = bindStyle(ext('LoyaltyScreen'))(({ home, style }: SectionProps & { style?: any }) => {
  const { couponEnabled, manualCodeEntry } = home.features
  // Typing needs coupons and manual entry both switched on, and there is no card variant of this
  // row.
  if (!couponEnabled || !manualCodeEntry || home.screen.collectPointsLayout !== 'button') return null
  // Field and button share the theme's input height, so they line up in the row.
  const { textInputTextColor: color, textInputHeight: height, textInputStyle, redeemCouponButtonStyle } = style
  // In the field's style, the theme may override the border width, but height, padding and
  // minWidth come after the spread and win over it.
  return (
    <View style={row}>
      <TextInput
        testID="loyalty.input.couponCode"
        accessibilityLabel={t('couponTextInputPlaceholder')}
        value={home.coupon}
        maxLength={MAX_LENGTH}
        placeholder={t('couponTextInputPlaceholder')}
        placeholderTextColor={withAlpha(color, 0.5)}
        selectionColor={color}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        onChangeText={home.setCoupon}
        onSubmitEditing={home.redeemCoupon}
        style={{ borderWidth: 2, ...textInputStyle, height, paddingHorizontal: 15, minWidth: 0 }}
      />
      <Button
        testID="loyalty.input.redeemButton"
        styleName="general"
        accessibilityState={{ busy: home.animatingCouponButton }}
        style={{ ...redeemCouponButtonStyle, height, margin: 0 }}
        onPress={home.redeemCoupon}
      >
        <Text numberOfLines={1}>{t('redeemCouponButtonText')}</Text>
      </Button>
    </View>
  )
})
