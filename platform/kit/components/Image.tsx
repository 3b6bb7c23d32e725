import { View } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { include, type Style } from '../style/merge'
import { themeColour, variable } from '../style/variables'
import { pictureSizes } from '../theme/mixins'
import { forScreenReaders } from './kitProps'
import { Picture, type PictureProps, transformed } from './Picture'
import { columnByDefault } from './View'

export const Image = bindStyle('brivola.ui.Image')((props: PictureProps) => <Picture {...transformed(props)} />)

type ImageBackgroundProps = PictureProps & { imageStyle?: Record<string, any> }

const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, width: '100%', height: '100%' }

/** A picture with children over it. */
export const ImageBackground = bindStyle(
  'brivola.ui.ImageBackground',
  columnByDefault,
)((props: ImageBackgroundProps) => {
  const { style, styleName, imageStyle, children, testID, onLayout, ...picture } = transformed(props) as ImageBackgroundProps
  const { resizeMode, tintColor, ...box } = leafStyle(style)
  return (
    <View {...forScreenReaders({ testID, onLayout })} style={box}>
      <Picture {...picture} style={{ resizeMode, tintColor, ...fill, ...imageStyle }} />
      {children}
    </View>
  )
})

export const imageEntries = (): Style => ({
  'brivola.ui.Image': {
    [include]: ['commonVariants', 'guttersMargin', 'pictureSizes'],
    resizeMode: 'cover',
    '.fill-parent': { [include]: ['fillParent'] },
  },
  'brivola.ui.ImageBackground': {
    [include]: ['commonVariants', 'containerVariants', 'guttersPadding', 'pictureSizes'],
    resizeMode: 'cover',
    overflow: 'hidden',
    justifyContent: 'flex-end',
    'brivola.ui.Tile': tileOnPicture(),
    ...growingSizes(),
  },
})

/** The large sizes are minimum heights here, so that long texts fit. */
function growingSizes(): Style {
  const sizes = Object.entries(pictureSizes()).filter(([name]) => name.startsWith('.large') || name === '.featured')
  return Object.fromEntries(sizes.map(([name, { height }]) => [name, { height: null, minHeight: height }]))
}

/** Bright texts at the lower edge; the shadow keeps them readable on a pale picture. */
function tileOnPicture(): Style {
  const color = themeColour('imageOverlayTextColor')
  const text = { color, textShadowColor: 'rgba(0, 0, 0, 0.5)', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 3 }
  return {
    alignSelf: 'stretch',
    padding: variable('mediumGutter'),
    'brivola.ui.Heading': text,
    'brivola.ui.Title': text,
    'brivola.ui.Subtitle': text,
    'brivola.ui.Caption': text,
    'brivola.ui.Text': text,
    'brivola.ui.Icon': { color },
  }
}
