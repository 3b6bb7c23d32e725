import { leafStyle, useTransformed } from '@app/kit'
import { Image, ImageBackground, type ImageProps } from 'expo-image'
import type { FastImageBackgroundProps, FastImageProps } from './cachedPictureProps'
import { resizeImageSource } from './resizeImageSource'

/** "web" asks the server again after a restart; the other two keep what they have, as an address never changes its picture. */
const policies = { immutable: 'memory-disk', web: 'memory', cacheOnly: 'memory-disk' } as const
const fits: Record<string, ImageProps['contentFit']> = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none' }

/** The kit's properties of a picture in the words of the cached one. */
function useCachedProps({ priority = 'normal', cache = 'immutable', ...given }: FastImageProps): ImageProps {
  const { source, defaultSource, alt, animationName, skipTransform, styleName, style, ...props } = useTransformed(
    given,
    resizeImageSource,
  )
  const { resizeMode, tintColor, ...frame } = leafStyle(style)
  return {
    ...(props as object),
    priority,
    cachePolicy: policies[cache],
    contentFit: fits[props.resizeMode ?? resizeMode] ?? 'cover',
    tintColor: (props.tintColor ?? tintColor) as string | undefined,
    accessibilityLabel: alt ?? props.accessibilityLabel,
    source: source as ImageProps['source'],
    placeholder: defaultSource as ImageProps['placeholder'],
    style: frame,
  }
}

/** A picture from the phone's lasting cache. */
export const CachedPicture = (props: FastImageProps) => <Image {...useCachedProps(props)} />

/** The same with children over it. */
export function CachedPictureBackground({ imageStyle, style, children, ...props }: FastImageBackgroundProps) {
  return <ImageBackground {...useCachedProps({ ...props, style: { ...style, ...imageStyle } })}>{children}</ImageBackground>
}
