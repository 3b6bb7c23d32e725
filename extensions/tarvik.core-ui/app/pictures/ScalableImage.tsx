import { customerReturns } from '@app/device/app-state/customerReturns'
import { backOnline } from '@app/device/network/reconnect'
import { getImageSize, TouchableOpacity } from '@app/kit'
import { type ComponentProps, useEffect, useEffectEvent, useState } from 'react'
import type { ImageRequireSource } from 'react-native'
import { FastImage, FastImageBackground } from './FastImage'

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
  const natural = useNaturalSize(source, onFail)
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

const keyOf = (source: ScalableImageProps['source']) => (typeof source === 'number' ? source : source?.uri)

/** Returns the picture's original size. After the source has changed, returns the old size until the new one is known. */
function useNaturalSize(source: ScalableImageProps['source'], onFail?: () => void): Size | undefined {
  const fail = useEffectEvent(() => onFail?.())
  const [natural, setNatural] = useState<Size>()
  // Compares by content, because callers pass a new record for the same picture.
  const [picture, setPicture] = useState(source)
  if (keyOf(picture) !== keyOf(source)) setPicture(source)
  useEffect(() => {
    let isCurrent = true
    getImageSize(picture).then(
      size => {
        if (isCurrent) setNatural(size)
      },
      () => {
        console.log('The size of a picture could not be read.')
        if (isCurrent) fail()
        // Tries again later, because the connection may have been bad. A new object makes this effect run again.
        void Promise.race([customerReturns(), backOnline()]).then(() => {
          if (isCurrent) setPicture(old => (typeof old === 'object' ? { ...old } : old))
        })
      },
    )
    return () => {
      isCurrent = false
    }
  }, [picture])
  return natural
}

export interface Size {
  width: number
  height: number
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
