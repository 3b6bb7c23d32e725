import { Button, bindStyle, Text, View } from '@app/kit'
import { VrelIcon } from 'tarvik.vrelmont/app/buttons/VrelIcon'
import { ext } from '../../names'
import { t } from '../../texts'

interface QuantityPickerProps {
  quantity: number
  onQuantityChange: (quantity: number) => void
  /** Less than 0: without limit. */
  availableQuantity?: number
  availablePoints?: number
  /** For one. */
  neededPoints?: number
  timeRangeText?: string
  style?: any
}

/** How many of a reward the customer takes: as many as there are, and as he can pay. */
export const QuantityPicker = bindStyle(ext('QuantityPicker'))((props: QuantityPickerProps) => {
  const { quantity, onQuantityChange, availableQuantity = -1, availablePoints = 0, neededPoints = 0, style } = props
  const isThere = (count: number) => availableQuantity < 0 || count <= availableQuantity
  const canBecome = (count: number) =>
    count >= 1 && (count < quantity || (isThere(count) && neededPoints * count <= availablePoints))

  const step = (count: number, kind: 'decrease' | 'increase') => (
    <Button
      testID={`quantity.${kind}`}
      accessibilityLabel={t('voucherModal.quantity', { quantity: count })}
      styleName="clear"
      style={style.button}
      disabled={!canBecome(count)}
      onPress={() => onQuantityChange(count)}
    >
      <VrelIcon
        defaultIcon={kind === 'increase' ? 'plus-button' : 'minus-button'}
        height={22}
        color={style[`${kind}Icon`]?.color}
      />
    </Button>
  )
  return (
    <View style={{ alignItems: 'center' }}>
      <View style={style.container}>
        {step(quantity - 1, 'decrease')}
        <Text testID="quantity" accessibilityLabel={t('voucherModal.quantity', { quantity })} style={style.text}>
          {quantity}
        </Text>
        {step(quantity + 1, 'increase')}
      </View>
      {availableQuantity > 0 && <Text styleName="h-center sm-gutter-top">{props.timeRangeText}</Text>}
    </View>
  )
})
