import { getImageSize, Image, Spinner, type Style, View } from '@app/kit'
import { useEffect, useState } from 'react'
import { Dimensions } from 'react-native'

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
  const [size, setSize] = useState({ width, height })
  useEffect(() => {
    if (Number(width) > 0 && Number(height) > 0) return undefined
    let isShown = true
    measure(source.uri, Number(width), Number(height)).then(measured => {
      if (isShown) setSize(measured)
    })
    return () => {
      isShown = false
    }
  }, [source.uri, width, height])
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

/** Returns the picture's size in px. If the HTML text sets its width or height, the picture is scaled to fit. */
async function measure(uri: string, givenWidth: number, givenHeight: number) {
  try {
    const { width, height } = await getImageSize(uri)
    const desired = givenWidth || (givenHeight * width) / height || width
    const shown = Math.min(desired, Dimensions.get('window').width)
    return width && height ? { width: shown, height: (shown * height) / width } : unknownSize
  } catch {
    return unknownSize
  }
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
