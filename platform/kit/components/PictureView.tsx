import { useState } from 'react'
import {
  unstable_createElement as createElement,
  Image,
  type ImageProps,
  type ImageURISource,
  StyleSheet,
  View,
} from 'react-native'

const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const

/**
 * The browser's own picture in a box. The one of react-native-web is measured whenever its size changes, which happens to
 * every picture of a screen that another one covers; only tinted and tiled pictures still need it.
 */
export function PictureView(props: ImageProps) {
  const { source, defaultSource, resizeMode = 'cover', tintColor, accessibilityLabel = '', style, ...rest } = props
  const { onLoad, onLoadEnd, onError, ...box } = rest
  const [loaded, setLoaded] = useState<string>()
  if (tintColor || !Object.hasOwn(fits, resizeMode)) return <Image {...props} />

  const { uri, width, height } = readSource(source)
  const { uri: standIn } = readSource(defaultSource)
  const look = looks[fits[resizeMode as keyof typeof fits]]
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
    </View>
  )
}

/** Packaged pictures bring their size along. */
const readSource = (source: unknown): ImageURISource =>
  typeof source === 'string' ? { uri: source } : ((Array.isArray(source) ? source[0] : source) ?? {})

const frame = { overflow: 'hidden' } as const
// The browser writes the name of a picture that is still on its way into its box.
const fill = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', color: 'transparent' } as const
const looks = StyleSheet.create({
  cover: { ...fill, objectFit: 'cover' },
  contain: { ...fill, objectFit: 'contain' },
  fill: { ...fill, objectFit: 'fill' },
  'scale-down': { ...fill, objectFit: 'scale-down' },
})
