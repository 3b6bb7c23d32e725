import { memoWithTexts } from '@app/framework'
import { Button, Spinner, Text, TextInput, textGrowth, textStyle, View, variable, withAlpha } from '@app/kit'
import { useState } from 'react'
import { t } from '../texts'
import { useCouponField } from './useCouponField'

interface CouponCodeProps {
  placeholder?: string
  containerStyle?: object
  inputStyle?: object
  buttonStyle?: object
  inputRestProps?: object
}

const MAX_LENGTH = 15

/** Returns styles that draw the input and its button as one box, with the border of a primary button. */
function createStyles({ containerStyle, inputStyle, buttonStyle }: CouponCodeProps) {
  const [width, radius, height] = ['Width', 'Radius']
    .map(part => variable(`buttonBaseBorder${part}`) ?? 0)
    .concat(variable('buttonBaseHeight') ?? 48)
  // If the theme's buttons have no border, the input still needs one to be visible.
  const edge = width || 2
  return {
    bar: { flexDirection: 'row', alignItems: 'center', flex: 1, ...containerStyle },
    frame: {
      // Wider than the button, so that the placeholder fits on small phones.
      flex: 1.5,
      borderColor: variable('primaryButtonBorderColor'),
      borderWidth: edge,
      borderTopLeftRadius: radius,
      borderBottomLeftRadius: radius,
    },
    input: { ...textStyle('text'), backgroundColor: 'transparent', height: height - 2 * edge, ...inputStyle },
    button: {
      // With large letters, the button is only as wide as its text, and the input gets the rest.
      flex: textGrowth() > 1 ? 0 : 1,
      paddingHorizontal: 12,
      flexDirection: 'row',
      alignItems: 'center',
      margin: 0,
      height,
      borderWidth: width,
      borderLeftWidth: 0,
      borderRadius: 0,
      borderTopRightRadius: radius,
      borderBottomRightRadius: radius,
      ...buttonStyle,
    },
  }
}

/** An input for coupon codes, with a button that redeems the code. */
export const CouponCode = memoWithTexts((props: CouponCodeProps) => {
  const { placeholder = t('couponTextInputPlaceholder'), inputRestProps } = props
  const [styles] = useState(() => createStyles(props))
  const { code, setCode, isBusy, redeem } = useCouponField()
  return (
    <View style={styles.bar}>
      <View style={styles.frame}>
        <TextInput
          kind="coupon"
          testID="input.couponCode"
          accessibilityLabel={placeholder}
          value={code}
          placeholder={placeholder}
          maxLength={MAX_LENGTH}
          underlineColorAndroid="transparent"
          selectionColor={withAlpha(variable('text.color'), 0.4)}
          onChangeText={setCode}
          onSubmitEditing={code ? redeem : undefined}
          style={styles.input}
          {...inputRestProps}
        />
      </View>
      <Button
        testID="button.redeem"
        accessibilityRole="button"
        accessibilityState={{ busy: isBusy, disabled: isBusy }}
        disabled={isBusy}
        style={{ ...styles.button, opacity: isBusy ? 0.8 : 1 }}
        onPress={redeem}
      >
        {isBusy && <Spinner style={{ size: 'small', color: variable('primaryButtonText.color') }} />}
        <Text numberOfLines={1}>{t('redeemCouponButtonText')}</Text>
      </Button>
    </View>
  )
})
