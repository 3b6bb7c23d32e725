import { getImageSize, Image, TouchableOpacity } from '@app/kit'
import { useEffect, useState } from 'react'
import { fitPicture, type PictureBounds, type Size } from './fitPicture'

interface ScalableImageProps extends PictureBounds {
  source: { uri: string }
  style?: any
  onPress?: () => void
  onSize?: (size: Size) => void
}

/** A remote picture in its own proportions; nothing is sized until its size is known. */
export function ScalableImage({ source, style, onPress, onSize, ...bounds }: ScalableImageProps) {
  const [natural, setNatural] = useState<Size>()
  const { uri } = source
  useEffect(() => {
    let isCurrent = true
    getImageSize(uri).then(
      size => isCurrent && setNatural(size),
      () => console.log('The size of a picture could not be read.'),
    )
    return () => {
      isCurrent = false
    }
  }, [uri])

  const size = natural && fitPicture(natural, bounds)
  const [width, height] = [size?.width, size?.height]
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new function of the caller's is no new size
  useEffect(() => {
    if (width && height) onSize?.({ width, height })
  }, [width, height])

  const picture = <Image source={source} style={{ ...style, ...size }} />
  return onPress ? <TouchableOpacity onPress={onPress}>{picture}</TouchableOpacity> : picture
}
