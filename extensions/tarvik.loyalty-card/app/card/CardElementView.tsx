import { Image, Text, View } from '@app/kit'
import { Barcode, QrCode } from '@app/kit/codes'
import type { CardElement } from './definition'
import { placeOnCard, type Size } from './layOutCard'
import { type CardOwner, readCardContent } from './readCardContent'

interface CardElementViewProps {
  element: CardElement
  owner: CardOwner
  area: Size
  labelStyle?: any
}

const frame = {
  alignSelf: 'stretch',
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderColor: 'black',
}

export function CardElementView({ element, owner, area, labelStyle }: CardElementViewProps) {
  const content = readCardContent(element, owner)
  if (!content) return null
  const { style = {}, position } = element
  const box = placeOnCard(position, area)
  const { kind, value } = content
  return (
    <View testID={`card.${element.key}`} style={box}>
      {kind === 'text' && <Text style={{ ...labelStyle, ...style }}>{value}</Text>}
      {kind === 'qr_code' && <QrCode value={value} size={box.height} />}
      {kind === 'image' && <Image source={{ uri: value }} style={{ width: box.width, height: box.height, ...style }} />}
      {kind === 'portrait' && (
        <Image
          styleName="placeholder"
          source={{ uri: value }}
          style={{ width: box.height, height: box.height, borderRadius: box.height / 2 }}
        />
      )}
      {kind === 'barcode' && (
        <View style={{ ...frame, ...style.container, paddingVertical: 10 }}>
          <Barcode
            value={value}
            format={element.barcode_format || 'CODE128'}
            height={box.height}
            maxWidth={(area.width * (position?.width ?? 0)) / 100 - 30}
            singleBarWidth={2}
            lineColor={style.lineColor ?? 'black'}
            backgroundColor="transparent"
          />
        </View>
      )}
    </View>
  )
}
