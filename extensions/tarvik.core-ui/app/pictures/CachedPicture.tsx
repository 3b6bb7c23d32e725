import { Image, ImageBackground, useTransformed } from '@app/kit'
import type { FastImageBackgroundProps, FastImageProps } from './cachedPictureProps'
import { resizeImageSource } from './resizeImageSource'

// Browsers cache pictures by themselves. This component already requests the resized copy, so `skipTransform` stops the kit from
// doing so, too.

export const CachedPicture = ({ priority, cache, ...props }: FastImageProps) => (
  <Image {...useTransformed(props, resizeImageSource)} skipTransform />
)

export const CachedPictureBackground = ({ priority, cache, ...props }: FastImageBackgroundProps) => (
  <ImageBackground {...useTransformed(props, resizeImageSource)} skipTransform />
)
