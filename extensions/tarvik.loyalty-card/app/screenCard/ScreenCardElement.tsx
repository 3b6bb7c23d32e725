import { Image, type Style, View } from '@app/kit'
import { Barcode, QrCode } from '@app/kit/codes'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { Clock } from 'tarvik.loyalty/app/Clock'
import { CardText } from '../card/CardText'
import { barcodeWidth, type CardElement, type Size } from '../card/cardDefinition'
import { fillTemplate } from '../card/readCardContent'
import { CardQrCode } from './CardQrCode'

interface ElementProps {
  element: CardElement
  user?: UserProfile
  card: Size
  /** The colour behind a barcode. */
  barcodeBackground?: string
  cardStyle: Style
}

export function ScreenCardElement({ element, card, ...props }: ElementProps) {
  const { x = 0, y = 0, height } = element.position ?? {}
  const width = element.type === 'barcode' ? barcodeWidth(element.position) : element.position?.width
  const box = { width: card.width * getPercentage(width), height: card.height * getPercentage(height) }
  const place = { position: 'absolute', top: (card.height * y) / 100, left: (card.width * x) / 100, ...box }
  return (
    <View testID={`card.${element.key}`} style={{ ...place, ...element.wrapperStyle }}>
      <Content element={element} box={box} {...props} />
    </View>
  )
}

function Content({ element, user, box, barcodeBackground, cardStyle }: Omit<ElementProps, 'card'> & { box: Size }) {
  const { key, type, style = {} } = element
  if (key === 'profile_image') {
    const uri = user?.photos?.[0]?.photo_url
    return uri ? (
      <Image styleName="placeholder" source={{ uri }} style={{ ...box, borderRadius: box.height / 2, ...style }} />
    ) : null
  }
  if (key === 'timestamp') return <Clock allowFontScaling={false} formatString="HH:mm:ss" style={style} />
  if (key === 'loyalty_card') return <CardQrCode height={box.height} style={style} />
  const text = readElementText(element, user)
  if (!text) return null
  if (key === 'customer_id' && type === 'qr_code') return <QrCode value={text} size={box.height} />
  if (key === 'customer_id' && type === 'barcode') {
    const frame = { ...cardStyle.barCode, ...style.container }
    return (
      <View accessible={false} style={frame}>
        <Barcode
          value={text}
          height={box.height}
          maxWidth={box.width - 2 * (frame.borderWidth ?? 0)}
          singleBarWidth={3}
          lineColor={style.lineColor ?? 'black'}
          backgroundColor={frame.backgroundColor ?? barcodeBackground}
        />
      </View>
    )
  }
  return <CardText style={{ ...cardStyle.labelText, ...style }}>{text}</CardText>
}

/** Converts a percentage to a factor. Without a percentage, returns 1, so that the element is as large as the card. */
export const getPercentage = (value = 0): number => (value > 0 ? value / 100 : 1)

/** Inserts the value into the template. A template without a placeholder is returned unchanged. */
export const getFormattedValue = (formatString = '', value = ''): string =>
  formatString ? (fillTemplate(formatString, '{{value}}', value) ?? formatString) : value

const customerData = ['name', 'birthday', 'customer_id']

/** Returns an element's text. `formatString` only applies to the customer's data, not to fixed texts. */
export function readElementText({ key = '', type, value, formatString }: CardElement, user: UserProfile | undefined): string {
  if (!customerData.includes(key)) return type === 'text' ? String(value ?? '') : ''
  const text = user?.[key]
  return text ? getFormattedValue(formatString, String(text)) : ''
}
