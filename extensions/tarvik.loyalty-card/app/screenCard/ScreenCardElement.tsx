import { Image, Text, View } from '@app/kit'
import { Barcode, QrCode } from '@app/kit/codes'
import type { UserProfile } from 'tarvik.auth/app/state/types'
import { Clock } from 'tarvik.loyalty/app/clock/Clock'
import type { CardElement } from '../card/definition'
import type { Size } from '../card/layOutCard'
import { CardQrCode } from './CardQrCode'
import { getPercentage, readElementText } from './elementValues'

interface ElementProps {
  element: CardElement
  user?: UserProfile
  card: Size
  /** Of the card. */
  cardStyle: any
}

export function ScreenCardElement({ element, user, card, cardStyle }: ElementProps) {
  const { x = 0, y = 0, width, height } = element.position ?? {}
  const box = { width: card.width * getPercentage(width), height: card.height * getPercentage(height) }
  const place = { position: 'absolute', top: (card.height * y) / 100, left: (card.width * x) / 100, ...box }
  return (
    <View testID={`card.${element.key}`} style={{ ...place, ...element.wrapperStyle }}>
      <Content element={element} user={user} box={box} cardStyle={cardStyle} />
    </View>
  )
}

function Content({ element, user, box, cardStyle }: Omit<ElementProps, 'card'> & { box: Size }) {
  const { key, type, style = {} } = element
  if (key === 'profile_image') {
    const uri = user?.photos?.[0]?.photo_url
    return uri ? (
      <Image styleName="placeholder" source={{ uri }} style={{ ...box, borderRadius: box.height / 2, ...style }} />
    ) : null
  }
  if (key === 'timestamp') return <Clock formatString="HH:mm:ss" style={style} />
  if (key === 'loyalty_card') return <CardQrCode height={box.height} style={style} />
  const text = readElementText(element, user)
  if (!text) return null
  if (key === 'customer_id' && type === 'qr_code') return <QrCode value={text} size={box.height} />
  if (key === 'customer_id' && type === 'barcode')
    return (
      <View accessible={false} style={{ ...cardStyle.barCode, ...style.container }}>
        <Barcode
          value={text}
          height={box.height}
          maxWidth={box.width}
          singleBarWidth={3}
          lineColor={style.lineColor ?? 'black'}
          backgroundColor="transparent"
        />
      </View>
    )
  return <Text style={{ ...cardStyle.labelText, ...style }}>{text}</Text>
}
