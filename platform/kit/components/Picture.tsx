import { securely } from '@app/device/links'
import { useState } from 'react'
import { Image, type ImageProps, type ImageRequireSource, type ImageSourcePropType, type ImageURISource } from 'react-native'
import { leafStyle } from '../style/leafStyle'
import type { Kit } from './kitProps'
import { PictureView } from './PictureView'

/**
 * The system's own picture, not `expo-image`, which would add its whole library to the first load. Pictures that need a
 * lasting cache have their own component outside the kit.
 */
export function Picture({ source, defaultSource, alt, animationName, skipTransform, style, styleName, ...props }: PictureProps) {
  const [failed, setFailed] = useState<string>()
  const address = addressOf(source)
  const isUsable = address !== '' && address !== failed
  const label = alt ?? props.accessibilityLabel
  const { tintColor, resizeMode, ...box } = leafStyle(style)
  const shown = isUsable ? source : defaultSource
  return (
    <PictureView
      tintColor={tintColor}
      resizeMode={resizeMode}
      aria-hidden={!label}
      {...props}
      // Without any source the box still shows its ground, so it is drawn with an empty one.
      source={shown ?? noPicture}
      defaultSource={defaultSource as any}
      accessibilityLabel={label}
      onError={event => {
        setFailed(address)
        props.onError?.(event)
      }}
      style={box.aspectRatio === undefined ? box : { ...freeSize, ...box }}
    />
  )
}

/** A packaged picture brings its own size: it must not take the place of the side that follows from the proportions. */
const freeSize = { width: 'auto', height: 'auto' }

const noPicture = {}

/** Tells one source from another; an empty text means that there is no picture. */
function addressOf(source?: ImageSourcePropType): string {
  if (!source) return ''
  if (typeof source === 'number' || typeof source === 'string') return String(source)
  const first = Array.isArray(source) ? source[0] : source
  return first?.uri ?? ''
}

export type PictureProps = Kit<ImageProps> & {
  source?: ImageSourcePropType
  /** Shows while the picture loads, when there is none, and when it failed to load. */
  defaultSource?: ImageSourcePropType
  /** Accepted for screens that name the element they share with the next one; there is no such animation. */
  animationName?: string
  /** Keeps the address as it is, whatever the transformer would make of it. */
  skipTransform?: boolean
}

let transform = (props: any): any => props

/** Lets an extension change the properties of every picture, for example to ask a server for a copy of the right size. */
export function setImageTransformer(transformer: (props: any) => any): void {
  transform = transformer
}

/** Servers still name pictures by plain http, which phones don't load. */
function loadable<Source extends PictureProps['source']>(source: Source): Source {
  const address = addressOf(source)
  const isPlain = typeof source === 'object' && !Array.isArray(source) && securely(address) !== address
  return isPlain ? { ...source, uri: securely(address) } : source
}

/** With what the transformer makes of them. Where its picture can't be had, as from a server that is down, the given one shows. */
export function useTransformed<Props extends PictureProps>(props: Props, change: (props: Props) => Props = transform): Props {
  const [refused, setRefused] = useState<string>()
  const source = loadable(props.source)
  const given = addressOf(source)
  const changed = change({ ...props, source, skipTransform: props.skipTransform || refused === given })
  return addressOf(changed.source) === given ? changed : { ...changed, onError: () => setRefused(given) }
}

/** Loads a picture into the cache before it is drawn. */
export async function prefetchImage(uri: string): Promise<void> {
  await Image.prefetch(securely(uri))
}

/** The size of a picture as it is stored: that of a remote one by its address; a packaged one knows its own. */
export async function getImageSize(
  picture: string | ImageURISource | ImageRequireSource,
): Promise<{ width: number; height: number }> {
  const source = typeof picture === 'number' ? Image.resolveAssetSource(picture) : picture
  const { uri = '', width, height } = typeof source === 'string' ? { uri: source } : source
  if (width && height) return { width, height }
  return new Promise((resolve, reject) =>
    Image.getSize(securely(uri), (...size) => resolve({ width: size[0], height: size[1] }), reject),
  )
}
