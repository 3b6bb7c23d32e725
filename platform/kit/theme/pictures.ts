import { scaled } from '../style/deviceSizes'
import { include, type Style } from '../style/merge'
import type { Entries } from '../style/mergeTheme'
import { themeColour, variable } from '../style/variables'
import { pictureSizes } from './mixins'

const dot = { width: 8, height: 8, borderRadius: 4, margin: 3 }

export const pictureEntries = {
  'brivola.ui.Image': () => ({
    [include]: ['commonVariants', 'guttersMargin', 'pictureSizes'],
    resizeMode: 'cover',
    '.fill-parent': { [include]: ['fillParent'] },
  }),
  'brivola.ui.ImageBackground': () => ({
    [include]: ['commonVariants', 'containerVariants', 'guttersPadding', 'pictureSizes'],
    resizeMode: 'cover',
    overflow: 'hidden',
    justifyContent: 'flex-end',
    'brivola.ui.Tile': tileOnPicture(),
    // A coloured background, for tiles without a picture.
    '.plain': { backgroundColor: themeColour('featuredColor') },
    ...growingSizes(),
  }),
  'brivola.ui.Lightbox': () => ({
    open: { flex: 1, backgroundColor: '#000000' },
    'brivola.ui.Image': { '.preview': { flex: 1, resizeMode: 'contain' } },
  }),
  'brivola.ui.Carousel': () => ({ [include]: ['guttersMargin'], overflow: 'hidden' }),
  'brivola.ui.PageIndicators': () => ({
    [include]: ['commonVariants', 'guttersMargin'],
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 24,
    dot: { ...dot, backgroundColor: themeColour('lineColor') },
    activeDot: { ...dot, backgroundColor: themeColour('featuredColor') },
    '.overlay-bottom': {
      position: 'absolute',
      right: 0,
      bottom: 0,
      left: 0,
      // These dots are visible on dark and on light pictures.
      dot: { backgroundColor: 'rgba(255, 255, 255, 0.7)', borderWidth: 1, borderColor: 'rgba(0, 0, 0, 0.25)' },
      activeDot: { borderWidth: 1, borderColor: 'rgba(255, 255, 255, 0.7)' },
    },
  }),
  'brivola.ui.Video': () => ({
    [include]: ['commonVariants', 'guttersMargin'],
    width: '100%',
    aspectRatio: 16 / 9,
    backgroundColor: '#000000',
  }),
  'brivola.ui.MapView': () => ({ flex: 1 }),
  'brivola.ui.InlineMap': () => ({ height: scaled(160), '.medium-tall': { height: scaled(200) } }),
} satisfies Entries

/** Turns the heights of large pictures into minimum heights, so that long texts fit. */
function growingSizes() {
  const sizes = Object.entries<Style>(pictureSizes()).filter(([name]) => name.startsWith('.large') || name === '.featured')
  return Object.fromEntries(sizes.map(([name, { height }]) => [name, { height: null, minHeight: height }]))
}

/** The style of a tile on a picture: light text at the bottom edge. A shadow keeps the text readable on light pictures. */
function tileOnPicture() {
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
