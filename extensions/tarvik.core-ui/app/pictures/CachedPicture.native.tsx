import { platform } from '@app/device/platform'
import { leafStyle, useFailure, useTransformed } from '@app/kit'
import { Image, ImageBackground, type ImageProps } from 'expo-image'
import type { FastImageBackgroundProps, FastImageProps } from './cachedPictureProps'
import { resizeImageSource } from './resizeImageSource'

/** Pictures marked as "web" may change, so they are loaded again after a restart. All others stay on the phone. */
const policies = { immutable: 'memory-disk', web: 'memory', cacheOnly: 'memory-disk' } as const
const fits: Record<string, ImageProps['contentFit']> = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none' }

/** Translates the kit's picture props to those of the caching component. */
function useCachedProps({ priority = 'normal', cache = 'immutable', ...given }: FastImageProps): ImageProps {
  const { source, defaultSource, alt, animationName, skipTransform, styleName, style, ...props } = useTransformed(
    given,
    resizeImageSource,
  )
  const { hasFailed, fail } = useFailure(Object(source).uri as string | undefined)
  const { resizeMode, tintColor, ...frame } = leafStyle(style)
  const label = alt ?? props.accessibilityLabel
  return {
    // Otherwise, VoiceOver skips pictures with a description.
    accessible: platform.os === 'ios' && Boolean(label),
    ...(props as object),
    priority,
    cachePolicy: policies[cache],
    contentFit: fits[props.resizeMode ?? resizeMode] ?? 'cover',
    tintColor: (props.tintColor ?? tintColor) as string | undefined,
    accessibilityLabel: label,
    // On iPhones, only a changed source is loaded again.
    source: hasFailed ? undefined : (source as ImageProps['source']),
    placeholder: defaultSource as ImageProps['placeholder'],
    style: frame,
    onError(event) {
      fail()
      props.onError?.(event as never)
    },
  }
}

export const CachedPicture = (props: FastImageProps) => <Image {...useCachedProps(props)} />

export function CachedPictureBackground({ imageStyle, style, children, ...props }: FastImageBackgroundProps) {
  return <ImageBackground {...useCachedProps({ ...props, style: { ...style, ...imageStyle } })}>{children}</ImageBackground>
}
