import { platform } from '@app/device/platform'
import { bindStyle, ImageBackground, Spinner, type Stylable, textGrowth, View } from '@app/kit'
import { type ReactNode, useEffect, useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { useNaturalSize } from 'tarvik.core-ui/app/pictures/useNaturalSize'
import { ext } from '../names'

interface BoxProps {
  testID?: string
  children?: ReactNode
}

export const GutterComponent = ({ styleName = '', style, testID }: BoxProps & Stylable) => (
  <View testID={testID || undefined} styleName={styleName} style={style} />
)

/** Arranges components in a row, unless its style says otherwise. */
export const RowComponent = bindStyle(ext('RowComponent'))<BoxProps>(({ style, testID, children }) => (
  <View testID={testID || undefined} style={style}>
    {children}
  </View>
))

interface ContainerComponentProps {
  /** Address of the background picture. */
  uri?: string
  blurIos?: number
  blurAndroid?: number
  testID?: string
  children?: ReactNode
}

const HEIGHT = 300

/** After this time, the components on a picture no longer wait for it. One of them can be the customer's card. */
const PICTURE_DELAY_MS = 3000

/**
 * Returns a picture's height divided by its width: undefined while it loads, 0 if there is no picture, if loading fails or if it
 * takes too long.
 */
function usePictureShape(uri?: string): number | undefined {
  const [missing, setMissing] = useState<string>()
  const { natural } = useNaturalSize(uri ? { uri } : undefined, () => setMissing(uri))
  useEffect(() => {
    const timer = setTimeout(() => setMissing(uri), PICTURE_DELAY_MS)
    return () => clearTimeout(timer)
  }, [uri])
  if (uri && natural?.width) return natural.height / natural.width
  return uri && missing !== uri ? undefined : 0
}

/** A background picture as wide as the window, with other components on top. */
export const ContainerComponent = bindStyle(ext('ContainerComponent'))<ContainerComponentProps>(props => {
  const { uri, blurIos = 0, blurAndroid = 0, style, testID, children } = props
  const { width } = useWindowDimensions()
  const shape = usePictureShape(uri)
  const height = (shape ? width * shape : 0) || style.container?.height || HEIGHT
  // Without a picture, or with large letters, the components may need more room.
  const size = shape && textGrowth() <= 1 ? { height } : { minHeight: height }
  return (
    <View testID={testID || undefined} style={size}>
      {shape === undefined ? (
        <Spinner style={{ marginTop: height / 2 }} />
      ) : (
        <ImageBackground
          source={uri ? { uri } : undefined}
          blurRadius={platform.os === 'ios' ? blurIos : blurAndroid}
          style={{ justifyContent: 'flex-start', ...style.container, height: undefined, ...size }}
          imageStyle={style.image}
        >
          {children}
        </ImageBackground>
      )}
    </View>
  )
})
