import { View } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders } from './kitProps'
import { Picture, type PictureProps, useTransformed } from './Picture'
import { columnByDefault } from './View'

export const Image = bindStyle('brivola.ui.Image')<PictureProps>(props => <Picture {...useTransformed(props)} />)

type ImageBackgroundProps = PictureProps & { imageStyle?: Record<string, any> }

const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, width: '100%', height: '100%' }

export const ImageBackground = bindStyle(
  'brivola.ui.ImageBackground',
  columnByDefault,
)<ImageBackgroundProps>(props => {
  const { style, styleName, imageStyle, children, testID, onLayout, ...picture } = useTransformed(props)
  const { resizeMode, tintColor, ...box } = leafStyle(style)
  return (
    <View {...forScreenReaders({ testID, onLayout })} style={box}>
      <Picture {...picture} style={{ resizeMode, tintColor, ...fill, ...imageStyle }} />
      {children}
    </View>
  )
})
