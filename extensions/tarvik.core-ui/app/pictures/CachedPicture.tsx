import { Image, ImageBackground, useTransformed } from '@app/kit'
import type { FastImageBackgroundProps, FastImageProps } from './cachedPictureProps'
import { resizeImageSource } from './resizeImageSource'

// Browsers cache pictures by themselves, so these components only request a resized copy. `skipTransform` keeps the kit from
// resizing it a second time.

export const CachedPicture = ({ priority, cache, ...props }: FastImageProps) => (
  <Image {...useTransformed(props, resizeImageSource)} skipTransform />
)

export const CachedPictureBackground = ({ priority, cache, ...props }: FastImageBackgroundProps) => (
  <ImageBackground {...useTransformed(props, resizeImageSource)} skipTransform />
)
