import { View } from '@app/kit'
import type { ReactNode } from 'react'
import { FastImage } from 'tarvik.vrelmont/app/pictures/FastImage'
import { ScalableImage } from 'tarvik.vrelmont/app/pictures/ScalableImage'
import type { Size } from './layOutCard'

interface CardSideProps {
  picture?: string
  /** The upright box in a panel; on a configured screen the picture keeps its own proportions. */
  box?: Size
  area: Size
  transform?: object[]
  onPictureSize: (size: Size) => void
  children: ReactNode
  style?: any
  pictureStyle?: any
}

/** A picture and, over it, the area that elements are placed in. */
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
  style?: any
}

function Background({ picture, box, width, onSize, style }: BackgroundProps) {
  if (box && picture) return <FastImage accessible={false} source={{ uri: picture }} style={{ ...style, ...box }} />
  if (box) return <View style={{ ...style, ...box, backgroundColor: 'white' }} />
  if (!width || !picture) return null
  return <ScalableImage source={{ uri: picture }} width={width} style={style} onSize={onSize} />
}
