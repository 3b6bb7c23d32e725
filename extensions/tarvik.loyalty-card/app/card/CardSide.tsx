import { Image, type Style, View } from '@app/kit'
import { QrCode } from '@app/kit/codes'
import { type ReactNode, useState } from 'react'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { CardBarcode } from './CardBarcode'
import { CardText } from './CardText'
import { type CardElement, placeBarcode, placeOnCard, type Size } from './cardDefinition'
import { type CardOwner, readCardContent } from './readCardContent'

interface BackgroundProps {
  picture?: string
  /** The card's size. Undefined if the picture determines the size. */
  box?: Size
  area: Size
  onPictureSize: (size: Size) => void
  onPictureFail: () => void
  pictureStyle?: Style
}

interface CardSideProps extends BackgroundProps {
  transform?: object[]
  children: ReactNode
  style?: Style
}

/** Draws the front or back of a card: its picture, and the elements on top. */
export function CardSide({ transform, children, style, ...background }: CardSideProps) {
  const { area } = background
  return (
    <View style={style}>
      <Background {...background} />
      {area.height > 0 && <View style={{ position: 'absolute', top: 0, left: 0, ...area, transform }}>{children}</View>}
    </View>
  )
}

/** Draws the card's picture. Until its size is known, or after a failure, the card is white: scanners need a light background. */
function Background({ picture, box, area, onPictureSize, onPictureFail, pictureStyle }: BackgroundProps) {
  const [hasFailed, setFailed] = useState(false)
  const [isSizeKnown, setSizeKnown] = useState(false)
  const isWhite = !picture || hasFailed
  function fail() {
    setFailed(true)
    onPictureFail()
  }
  if (box || !picture) {
    const style = { ...pictureStyle, ...(box ?? area), ...(isWhite && { backgroundColor: 'white' }) }
    return <FastImage accessible={false} source={picture ? { uri: picture } : undefined} style={style} onError={fail} />
  }
  if (!area.width) return null
  const style = isSizeKnown && !hasFailed ? pictureStyle : { ...pictureStyle, ...area, backgroundColor: 'white' }
  function onSize(size: Size) {
    setSizeKnown(true)
    onPictureSize(size)
  }
  return <ScalableImage source={{ uri: picture }} width={area.width} style={style} onSize={onSize} onFail={fail} />
}

interface CardElementViewProps {
  element: CardElement
  owner: CardOwner
  area: Size
  /** The colour behind a barcode. */
  barcodeBackground: string
  labelStyle?: Style
}

export function CardElementView({ element, owner, area, barcodeBackground, labelStyle }: CardElementViewProps) {
  const content = readCardContent(element, owner)
  if (!content) return null
  const { style = {}, position } = element
  const { kind, value } = content
  const box = kind === 'barcode' ? placeBarcode(position, area) : placeOnCard(position, area)
  return (
    <View testID={`card.${element.key}`} style={box}>
      {kind === 'text' && <CardText style={{ ...labelStyle, ...style }}>{value}</CardText>}
      {kind === 'qr_code' && <QrCode value={value} size={box.height} />}
      {kind === 'image' && <Image source={{ uri: value }} style={{ width: box.width, height: box.height, ...style }} />}
      {kind === 'portrait' && (
        <Image
          styleName="placeholder"
          source={{ uri: value }}
          style={{ width: box.height, height: box.height, borderRadius: box.height / 2 }}
        />
      )}
      {kind === 'barcode' && <CardBarcode value={value} element={element} box={box} backgroundColor={barcodeBackground} />}
    </View>
  )
}
