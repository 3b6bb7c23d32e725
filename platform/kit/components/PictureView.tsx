import { useId, useState } from 'react'
import {
  unstable_createElement as createElement,
  Image,
  type ImageProps,
  type ImageURISource,
  StyleSheet,
  View,
} from 'react-native'

// react-native-web has this function, but its types don't.
declare module 'react-native' {
  export function unstable_createElement(tag: string, props: object): React.ReactElement
}

const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const

/**
 * Uses the browser's `img` element, because the image component of react-native-web is slow. Only tiled and blurred pictures
 * need that component.
 */
export function PictureView(props: ImageProps) {
  const { source, defaultSource, resizeMode = 'cover', tintColor, accessibilityLabel = '', style, ...rest } = props
  const { onLoad, onLoadEnd, onError, ...box } = rest
  const [loaded, setLoaded] = useState<string>()
  const filter = useId()
  const { uri, width, height } = readSource(source)
  const canUseMask = uri?.startsWith('/') && !uri.startsWith('//') && !onLoad && !onLoadEnd
  if (props.blurRadius || !Object.hasOwn(fits, resizeMode)) return <Image {...props} />

  const fit = fits[resizeMode as keyof typeof fits]
  // Masks only work for pictures from the app's own server. Others are tinted with a filter.
  if (tintColor && canUseMask) {
    const shape = { backgroundColor: tintColor, maskImage: `url(${JSON.stringify(uri)})`, ...masks[fit] } as object
    const label = accessibilityLabel ? ({ role: 'img', 'aria-label': accessibilityLabel } as const) : undefined
    return <View {...box} {...label} style={[width && height ? { width, height } : undefined, style as object, shape]} />
  }
  const { uri: placeholder } = readSource(defaultSource)
  const look = tintColor ? [looks[fit], { filter: `url(#${filter})` }] : looks[fit]
  const handlers = {
    onLoad(event: any) {
      if (placeholder) setLoaded(uri)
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
      {placeholder && placeholder !== uri && loaded !== uri && createElement('img', { src: placeholder, alt: '', style: look })}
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

/** Returns a source as an object. For bundled pictures, it includes their size. */
const readSource = (source: unknown): ImageURISource =>
  typeof source === 'string' ? { uri: source } : ((Array.isArray(source) ? source[0] : source) ?? {})

const frame = { overflow: 'hidden' } as const
// The text colour is transparent, because browsers show the alternative text while a picture is loading.
const fill = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', color: 'transparent' } as const
const looks = StyleSheet.create({
  cover: { ...fill, objectFit: 'cover' },
  contain: { ...fill, objectFit: 'contain' },
  fill: { ...fill, objectFit: 'fill' },
  'scale-down': { ...fill, objectFit: 'scale-down' },
})

const mask = { maskPosition: 'center', maskRepeat: 'no-repeat' }
const masks: Record<string, object> = {
  cover: { ...mask, maskSize: 'cover' },
  contain: { ...mask, maskSize: 'contain' },
  fill: { ...mask, maskSize: '100% 100%' },
  'scale-down': { ...mask, maskSize: 'auto' },
}
