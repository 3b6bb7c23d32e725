import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'
import { pictureSizes } from '../theme/pictureSizes'

export const imageBackgroundEntries = (): Style => ({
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
  const color = variable('imageOverlayTextColor') ?? '#FFFFFF'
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
