import { Image, Spinner, type Style, View } from '@app/kit'
import { useState } from 'react'
import { Dimensions } from 'react-native'
import { useNaturalSize } from 'tarvik.core-ui/app/pictures/useNaturalSize'

type Length = number | string

interface LoadingImageProps {
  source: { uri: string }
  alt?: string
  width?: Length
  height?: Length
  maxWidth?: number
  maxHeight?: number
  style: Style
  spinnerStyle?: Style
}

const UNKNOWN_SIZE = 100

/** Shows an image from an HTML text, with a spinner until it has loaded. Measures the image if no size is given. */
export function LoadingImageComponent(props: LoadingImageProps) {
  const { source, alt = '', width = 0, height = 0, style, spinnerStyle } = props
  const [isLoading, setLoading] = useState(true)
  const size = useSize(source, width, height)
  return (
    <View style={{ flex: 1, minHeight: 20 }}>
      {isLoading && (
        <View styleName="fill-parent" style={{ alignItems: 'center', justifyContent: 'center', ...spinnerStyle }}>
          <Spinner style={{ size: 'small' }} />
        </View>
      )}
      <Image skipTransform source={source} alt={alt} style={frame(style, size, props)} onLoadEnd={() => setLoading(false)} />
    </View>
  )
}

/** Returns the picture's size in px. If the HTML text only sets its width or height, the picture is scaled to fit. */
function useSize(source: { uri: string }, width: Length, height: Length) {
  const [givenWidth, givenHeight] = [Number(width), Number(height)]
  const isKnown = givenWidth > 0 && givenHeight > 0
  const [hasFailed, setFailed] = useState(false)
  const { natural } = useNaturalSize(isKnown ? undefined : source, () => setFailed(true))
  if (isKnown || !(natural || hasFailed)) return { width, height }
  if (!natural?.width || !natural.height) return unknownSize
  const desired = givenWidth || (givenHeight * natural.width) / natural.height || natural.width
  const shown = Math.min(desired, Dimensions.get('window').width)
  return { width: shown, height: (shown * natural.height) / natural.width }
}

const unknownSize = { width: UNKNOWN_SIZE, height: UNKNOWN_SIZE }

/** Returns the picture's style. Shrinks the picture if it exceeds the available width or the given limits. */
function frame({ flex, ...style }: Style, size: { width: Length; height: Length }, { maxWidth, maxHeight }: LoadingImageProps) {
  const [width, height] = [Number(size.width), Number(size.height)]
  if (!(width > 0 && height > 0)) return { ...style, ...size }
  const aspectRatio = width / height
  const shown = Math.min(width, maxWidth ?? width, (maxHeight ?? height) * aspectRatio)
  return { ...style, width: shown, height: undefined, aspectRatio, maxWidth: '100%' }
}
