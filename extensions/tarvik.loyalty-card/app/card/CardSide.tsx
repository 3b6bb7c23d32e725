import { Image, type Style, Text, View } from '@app/kit'
import { QrCode } from '@app/kit/codes'
import type { ReactNode } from 'react'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { CardBarcode } from './CardBarcode'
import { type CardElement, placeBarcode, placeOnCard, type Size } from './cardDefinition'
import { type CardOwner, readCardContent } from './readCardContent'

interface CardSideProps {
  picture?: string
  /** The card's size. Undefined if the picture determines the size. */
  box?: Size
  area: Size
  transform?: object[]
  onPictureSize: (size: Size) => void
  children: ReactNode
  style?: Style
  pictureStyle?: Style
}

/** Draws the front or back of a card: its picture, and the elements on top. */
export function CardSide({ picture, box, area, transform, onPictureSize, children, style, pictureStyle }: CardSideProps) {
  return (
    <View style={style}>
      <Background picture={picture} box={box} width={area.width} onSize={onPictureSize} style={pictureStyle} />
      {area.height > 0 && <View style={{ position: 'absolute', top: 0, left: 0, ...area, transform }}>{children}</View>}
    </View>
  )
}

interface BackgroundProps {
  picture?: string
  box?: Size
  width: number
  onSize: (size: Size) => void
  style?: Style
}

function Background({ picture, box, width, onSize, style }: BackgroundProps) {
  if (box && picture) return <FastImage accessible={false} source={{ uri: picture }} style={{ ...style, ...box }} />
  if (box) return <View style={{ ...style, ...box, backgroundColor: 'white' }} />
  if (!width || !picture) return null
  return <ScalableImage source={{ uri: picture }} width={width} style={style} onSize={onSize} />
}

interface CardElementViewProps {
  element: CardElement
  owner: CardOwner
  area: Size
  labelStyle?: Style
}

export function CardElementView({ element, owner, area, labelStyle }: CardElementViewProps) {
  const content = readCardContent(element, owner)
  if (!content) return null
  const { style = {}, position } = element
  const { kind, value } = content
  const box = kind === 'barcode' ? placeBarcode(position, area) : placeOnCard(position, area)
  return (
    <View testID={`card.${element.key}`} style={box}>
      {kind === 'text' && (
        // Doesn't grow with the phone's font size, because the client's picture has a fixed space for the text.
        <Text allowFontScaling={false} style={{ ...labelStyle, ...style }}>
          {value}
        </Text>
      )}
      {kind === 'qr_code' && <QrCode value={value} size={box.height} />}
      {kind === 'image' && <Image source={{ uri: value }} style={{ width: box.width, height: box.height, ...style }} />}
      {kind === 'portrait' && (
        <Image
          styleName="placeholder"
          source={{ uri: value }}
          style={{ width: box.height, height: box.height, borderRadius: box.height / 2 }}
        />
      )}
      {kind === 'barcode' && <CardBarcode value={value} element={element} box={box} />}
    </View>
  )
}
