import { TouchableOpacity } from '@app/kit'
import { type ComponentProps, useEffect, useEffectEvent } from 'react'
import type { ImageRequireSource } from 'react-native'
import { FastImage, FastImageBackground } from './FastImage'
import { type Size, useNaturalSize } from './useNaturalSize'

interface ScalableImageProps extends PictureBounds, Omit<ComponentProps<typeof FastImage>, 'source' | 'width' | 'height'> {
  source: { uri: string } | ImageRequireSource
  onPress?: () => void
  /** Called once for each new size. */
  onSize?: (size: Size) => void
  /** Called if the picture can't be loaded. */
  onFail?: () => void
  /** Draws children on top of the picture. */
  background?: boolean
}

/** A picture that keeps its proportions. It is shown once its size is known. */
export function ScalableImage({ source, style, onPress, onSize, onFail, background = false, ...props }: ScalableImageProps) {
  const { width: wantedWidth, height: wantedHeight, minWidth, maxWidth, maxHeight, ...picture } = props
  const { natural } = useNaturalSize(source, onFail)
  const size = natural && fitPicture(natural, { width: wantedWidth, height: wantedHeight, minWidth, maxWidth, maxHeight })
  const [width, height] = [size?.width, size?.height]

  const tellSize = useEffectEvent((size: Size) => onSize?.(size))
  useEffect(() => {
    if (width && height) tellSize({ width, height })
  }, [width, height])

  const drawn = { ...picture, source, style: { ...style, ...size } }
  const view = background ? <FastImageBackground {...drawn} skipTransform /> : <FastImage {...drawn} />
  return onPress ? (
    <TouchableOpacity accessibilityRole="button" accessibilityLabel={picture.alt} onPress={onPress}>
      {view}
    </TouchableOpacity>
  ) : (
    view
  )
}

interface PictureBounds {
  width?: number
  height?: number
  minWidth?: number
  maxWidth?: number
  maxHeight?: number
}

/**
 * Scales a picture to the given width or height, or to fit both. It never exceeds `maxWidth` and `maxHeight`, except to be as wide as
 * `minWidth`.
 */
export function fitPicture(natural: Size, { width, height, minWidth = 0, maxWidth, maxHeight }: PictureBounds): Size {
  const ratios = [width && width / natural.width, height && height / natural.height].filter(ratio => ratio !== undefined)
  const limits = [maxWidth && maxWidth / natural.width, maxHeight && maxHeight / natural.height].filter(
    ratio => ratio !== undefined,
  )
  const fitting = Math.min(...(ratios.length ? ratios : [1]).map(Number), ...limits.map(Number))
  const ratio = Math.max(fitting, minWidth / natural.width)
  return { width: natural.width * ratio, height: natural.height * ratio }
}
