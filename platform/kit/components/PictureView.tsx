import { useId, useState } from 'react'
import {
  unstable_createElement as createElement,
  Image,
  type ImageProps,
  type ImageURISource,
  StyleSheet,
  View,
} from 'react-native'

// Missing in the types of react-native-web.
declare module 'react-native' {
  export function unstable_createElement(tag: string, props: object): React.ReactElement
}

const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const

/**
 * Uses the browser's `img`. The image component of react-native-web measures itself on each size change, which happens to every
 * picture when another screen covers it. It is only used for tiled pictures. To tint the app's own pictures, their shape is
 * filled with the colour. Browsers don't allow that for pictures from other servers, so those get a filter.
 */
export function PictureView(props: ImageProps) {
  const { source, defaultSource, resizeMode = 'cover', tintColor, accessibilityLabel = '', style, ...rest } = props
  const { onLoad, onLoadEnd, onError, ...box } = rest
  const [loaded, setLoaded] = useState<string>()
  const filter = useId()
  const { uri, width, height } = readSource(source)
  const isStencil = uri?.startsWith('/') && !uri.startsWith('//') && !onLoad && !onLoadEnd
  if (!Object.hasOwn(fits, resizeMode)) return <Image {...props} />

  const fit = fits[resizeMode as keyof typeof fits]
  if (tintColor && isStencil) {
    const shape = { backgroundColor: tintColor, maskImage: `url(${JSON.stringify(uri)})`, ...stencils[fit] } as object
    const label = accessibilityLabel ? ({ role: 'img', 'aria-label': accessibilityLabel } as const) : undefined
    return <View {...box} {...label} style={[width && height ? { width, height } : undefined, style as object, shape]} />
  }
  const { uri: standIn } = readSource(defaultSource)
  const look = tintColor ? [looks[fit], { filter: `url(#${filter})` }] : looks[fit]
  const handlers = {
    onLoad(event: any) {
      if (standIn) setLoaded(uri)
      onLoad?.(event)
      onLoadEnd?.()
    },
    onError(event: any) {
      onError?.(event)
      onLoadEnd?.()
    },
  }
  return (
    <View {...box} style={[frame, width && height ? { width, height } : undefined, style as object]}>
      {standIn && standIn !== uri && loaded !== uri && createElement('img', { src: standIn, alt: '', style: look })}
      {uri && createElement('img', { src: uri, alt: accessibilityLabel, draggable: false, style: look, ...handlers })}
      {tintColor ? <TintFilter id={filter} color={tintColor as string} /> : null}
    </View>
  )
}

const TintFilter = ({ id, color }: { id: string; color: string }) => (
  <svg aria-hidden width={0} height={0} style={{ position: 'absolute' }}>
    <filter id={id}>
      <feFlood floodColor={color} />
      <feComposite in2="SourceAlpha" operator="in" />
    </filter>
  </svg>
)

/** Bundled pictures know their size. */
const readSource = (source: unknown): ImageURISource =>
  typeof source === 'string' ? { uri: source } : ((Array.isArray(source) ? source[0] : source) ?? {})

const frame = { overflow: 'hidden' } as const
// Transparent, because browsers show the alternative text while a picture is loading.
const fill = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', color: 'transparent' } as const
const looks = StyleSheet.create({
  cover: { ...fill, objectFit: 'cover' },
  contain: { ...fill, objectFit: 'contain' },
  fill: { ...fill, objectFit: 'fill' },
  'scale-down': { ...fill, objectFit: 'scale-down' },
})

const stencil = { maskPosition: 'center', maskRepeat: 'no-repeat' }
const stencils: Record<string, object> = {
  cover: { ...stencil, maskSize: 'cover' },
  contain: { ...stencil, maskSize: 'contain' },
  fill: { ...stencil, maskSize: '100% 100%' },
  'scale-down': { ...stencil, maskSize: 'auto' },
}
