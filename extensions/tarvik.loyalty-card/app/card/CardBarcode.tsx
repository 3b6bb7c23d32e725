import { View } from '@app/kit'
import { Barcode } from '@app/kit/codes'
import type { CardElement, Size } from './cardDefinition'

const frame = {
  alignSelf: 'stretch',
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderColor: 'black',
}

interface CardBarcodeProps {
  value: string
  element: CardElement
  box: Size
  /** Behind the bars. It must not be transparent on a plain card: some browsers darken the card, but not the barcode's picture. */
  backgroundColor: string
}

/**
 * Draws a barcode. Its height comes from the client's settings. Its width depends on the number of bars, but is limited by `box`.
 */
export function CardBarcode({ value, element, box, backgroundColor }: CardBarcodeProps) {
  const { style = {}, barcode_format } = element
  return (
    <View style={{ ...frame, ...style.container, paddingVertical: 10 }}>
      <Barcode
        value={value}
        format={barcode_format || 'CODE128'}
        height={box.height}
        maxWidth={box.width - 2}
        singleBarWidth={2}
        lineColor={style.lineColor ?? 'black'}
        backgroundColor={style.container?.backgroundColor ?? backgroundColor}
      />
    </View>
  )
}
