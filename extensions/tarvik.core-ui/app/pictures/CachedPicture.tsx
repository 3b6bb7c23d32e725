import { Image, ImageBackground, useTransformed } from '@app/kit'
import type { FastImageBackgroundProps, FastImageProps } from './cachedPictureProps'
import { resizeImageSource } from './resizeImageSource'

// A browser caches every picture by itself. The copy is asked for here, so the kit must not ask for one of the copy.

export const CachedPicture = ({ priority, cache, ...props }: FastImageProps) => (
  <Image {...useTransformed(props, resizeImageSource)} skipTransform />
)

export const CachedPictureBackground = ({ priority, cache, ...props }: FastImageBackgroundProps) => (
  <ImageBackground {...useTransformed(props, resizeImageSource)} skipTransform />
)
