import { Image, ImageBackground, useTransformed } from '@app/kit'
import type { FastImageBackgroundProps, FastImageProps } from './cachedPictureProps'
import { resizeImageSource } from './resizeImageSource'

// Browsers cache pictures by themselves. This component requests the resized copy, so `skipTransform` keeps the kit from doing it again.

export const CachedPicture = ({ priority, cache, ...props }: FastImageProps) => (
  <Image {...useTransformed(props, resizeImageSource)} skipTransform />
)

export const CachedPictureBackground = ({ priority, cache, ...props }: FastImageBackgroundProps) => (
  <ImageBackground {...useTransformed(props, resizeImageSource)} skipTransform />
)
