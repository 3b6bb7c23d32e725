import { withHttps } from '@app/device/links'
import { useState } from 'react'
import {
  Image,
  type ImageProps,
  type ImageRequireSource,
  type ImageSourcePropType,
  type ImageURISource,
  Platform,
} from 'react-native'
import { leafStyle } from '../style/leafStyle'
import type { Kit } from './kitProps'
import { PictureView } from './PictureView'
import { useFailure } from './useFailure'

/**
 * Doesn't use `expo-image`, because that would add its whole library to the code loaded at startup. Pictures that must stay
 * cached on the device use `CachedPicture` of `tarvik.core-ui` instead.
 */
export function Picture({ source, defaultSource, alt, animationName, skipTransform, style, styleName, ...props }: PictureProps) {
  const address = addressOf(source)
  const { hasFailed, fail } = useFailure(address)
  const label = alt ?? props.accessibilityLabel
  const { tintColor, resizeMode, ...box } = leafStyle(style)
  const shown = address && !hasFailed ? source : defaultSource
  return (
    <PictureView
      tintColor={tintColor}
      resizeMode={resizeMode}
      aria-hidden={!label}
      // Otherwise, VoiceOver skips pictures with a description.
      accessible={Platform.OS === 'ios' && Boolean(label)}
      {...props}
      // Without a picture, an empty source is passed, so that the background is still drawn.
      source={shown ?? noPicture}
      defaultSource={defaultSource as any}
      accessibilityLabel={label}
      onError={event => {
        fail()
        props.onError?.(event)
      }}
      style={box.aspectRatio === undefined ? box : { ...freeSize, ...box }}
    />
  )
}

/** Removes the fixed width and height of bundled pictures, so that `aspectRatio` works. */
const freeSize = { width: 'auto', height: 'auto' }

const noPicture = {}

/** Returns the picture's address, or an empty string if there is no picture. */
function addressOf(source?: ImageSourcePropType): string {
  if (!source) return ''
  if (typeof source === 'number' || typeof source === 'string') return String(source)
  const first = Array.isArray(source) ? source[0] : source
  return first?.uri ?? ''
}

export type PictureProps = Kit<ImageProps> & {
  source?: ImageSourcePropType
  /** Shown while the picture loads, and if `source` is missing or can't be loaded. */
  defaultSource?: ImageSourcePropType
  /** Has no effect. Extensions outside this project may still pass it. */
  animationName?: string
  /** Loads the original picture, not a resized copy. */
  skipTransform?: boolean
}

let transform = (props: any): any => props

/** Sets a function that changes the props of every picture, for example to request a resized copy. */
export function setImageTransformer(transformer: (props: any) => any): void {
  transform = transformer
}

/** Changes http addresses to https. Some servers still send http addresses for pictures, but phones don't load them. */
function withSecureAddress<Source extends PictureProps['source']>(source: Source): Source {
  const address = addressOf(source)
  const isPlain = typeof source === 'object' && !Array.isArray(source) && withHttps(address) !== address
  return isPlain ? { ...source, uri: withHttps(address) } : source
}

/** Loads a resized copy of the picture if the client has a service for that. If the copy fails to load, shows the original. */
export function useTransformed<Props extends PictureProps>(props: Props, change: (props: Props) => Props = transform): Props {
  const [failedAddress, setFailedAddress] = useState<string>()
  const source = withSecureAddress(props.source)
  const original = addressOf(source)
  const changed = change({ ...props, source, skipTransform: props.skipTransform || failedAddress === original })
  return addressOf(changed.source) === original ? changed : { ...changed, onError: () => setFailedAddress(original) }
}

export async function prefetchImage(uri: string): Promise<void> {
  await Image.prefetch(withHttps(uri))
}

/** Returns a picture's original size. If the picture is on a server, it is loaded first. */
export async function getImageSize(
  picture: string | ImageURISource | ImageRequireSource,
): Promise<{ width: number; height: number }> {
  const source = typeof picture === 'number' ? Image.resolveAssetSource(picture) : picture
  const { uri = '', width, height } = typeof source === 'string' ? { uri: source } : source
  if (width && height) return { width, height }
  return new Promise((resolve, reject) =>
    Image.getSize(withHttps(uri), (...size) => resolve({ width: size[0], height: size[1] }), reject),
  )
}
