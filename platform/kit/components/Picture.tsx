import { useState } from 'react'
import type { ImageSourcePropType } from 'react-native'
import { leafStyle } from '../style/leafStyle'
import { PictureView } from './PictureView'
import type { PictureProps } from './pictureProps'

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
      style={box}
    />
  )
}

const noPicture = {}

/** Tells one source from another; an empty text means that there is no picture. */
function addressOf(source?: ImageSourcePropType): string {
  if (!source) return ''
  if (typeof source === 'number' || typeof source === 'string') return String(source)
  const first = Array.isArray(source) ? source[0] : source
  return first?.uri ?? ''
}
