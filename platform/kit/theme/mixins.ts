import { Dimensions } from 'react-native'
import { pictureHeight, scaled } from '../style/deviceSizes'
import { include, type Style } from '../style/merge'
import type { Entries } from '../style/mergeTheme'
import { shadeColour, themeColour, variable } from '../style/variables'

/** Styles and variants that style entries can include. */
export const mixins = {
  commonVariants: () => ({
    '.flexible': { flex: 1 },
    '.inflexible': { flex: 0 },
    '.collapsible': { flexShrink: 1, overflow: 'hidden' },
    '.stretch': { alignSelf: 'stretch' },
    '.full-width': { width: '100%' },
  }),
  containerVariants,
  guttersMargin: () => gutters('margin'),
  guttersPadding: () => gutters('padding'),
  tightButton: () => ({ ...tight, 'brivola.ui.Text': tight }),
  clearButton: () => ({
    backgroundColor: 'transparent',
    borderWidth: 0,
    borderColor: 'transparent',
    'brivola.ui.Text': { color: themeColour('text.color') },
    'brivola.ui.Icon': { color: themeColour('text.color') },
  }),
  textualButton: () => ({ 'brivola.ui.Text': { letterSpacing: 0 } }),
  alignmentVariants: alignments,
  fillParent: () => fillParent,
  pictureSizes,
} satisfies Entries

export const containerIncludes = { [include]: ['commonVariants', 'containerVariants', 'guttersPadding'] }

const tight = { padding: 0, paddingHorizontal: 0, paddingVertical: 0, margin: 0, minHeight: 0 }
const fillParent = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 }

const places = { start: 'flex-start', center: 'center', end: 'flex-end' }

/**
 * Creates variants such as `h-center` and `v-center`. The arguments are the properties that align children horizontally and
 * vertically.
 */
function placement(horizontal: string, vertical: string) {
  const variants: Style = {}
  for (const [name, place] of Object.entries(places)) {
    variants[`.h-${name}`] = { [horizontal]: place }
    variants[`.v-${name}`] = { [vertical]: place }
  }
  return variants as Record<`.${'h' | 'v'}-${keyof typeof places}`, Style>
}

function containerVariants() {
  const paperColor = themeColour('paperColor')
  const inColumn = placement('alignItems', 'justifyContent')
  const inRow = placement('justifyContent', 'alignItems')
  return {
    '.horizontal': { flexDirection: 'row', ...inRow },
    '.vertical': { flexDirection: 'column', ...inColumn },
    // Containers add one of these if `styleName` sets no direction.
    '.as-column': inColumn,
    '.as-row': inRow,
    '.space-between': { justifyContent: 'space-between' },
    '.space-around': { justifyContent: 'space-around' },
    '.wrap': { flexWrap: 'wrap' },
    '.fill-parent': fillParent,
    '.solid': { backgroundColor: themeColour('backgroundColor') },
    '.paper': { backgroundColor: paperColor },
    '.featured': { backgroundColor: paperColor, width: '100%' },
    '.content': { flex: 1, padding: variable('smallGutter') },
    '.actions': { position: 'absolute', top: 0, right: 0 },
  }
}

function gutters(property: 'margin' | 'padding') {
  const sizes = { sm: 'smallGutter', md: 'mediumGutter', lg: 'largeGutter', xl: 'extraLargeGutter' }
  const sides = ['Top', 'Bottom', 'Left', 'Right', 'Horizontal', 'Vertical'] as const
  const variants: Style = {}
  for (const [short, name] of Object.entries(sizes)) {
    const size = variable(name)
    variants[`.${short}-gutter`] = { [property]: size }
    for (const side of sides) variants[`.${short}-gutter-${side.toLowerCase()}`] = { [property + side]: size }
  }
  return variants as Record<`.${keyof typeof sizes}-gutter${'' | `-${Lowercase<(typeof sides)[number]>}`}`, Style>
}

/** Creates variants for the position of the content, from "topLeft" to "bottomRight", and "top", "middle" and "bottom". */
function alignments() {
  const heights = { top: 'flex-start', middle: 'center', bottom: 'flex-end' }
  const sides = { Left: 'flex-start', Center: 'center', Right: 'flex-end' }
  const variants: Style = {}
  for (const [height, justifyContent] of Object.entries(heights)) {
    variants[`.${height}`] = { justifyContent }
    for (const [side, alignItems] of Object.entries(sides)) variants[`.${height}${side}`] = { justifyContent, alignItems }
  }
  return variants as Record<`.${keyof typeof heights}${'' | keyof typeof sides}`, Style>
}

export function pictureSizes() {
  const width = Dimensions.get('window').width
  const large = (height: number) => ({ width, height: pictureHeight(height) })
  return {
    '.small': { width: 67, height: 67 },
    '.medium': { width: 145, height: 92 },
    '.medium-square': { width: 145, height: 145 },
    '.medium-portrait': { width: 110, height: 145 },
    '.medium-wide': { width: '100%', height: 88 },
    '.large': large(scaled(238)),
    '.large-wide': large(scaled(238)),
    '.large-banner': large(scaled(200)),
    '.large-portrait': large(scaled(280)),
    '.large-square': large(width),
    '.large-ultra-wide': large(scaled(130)),
    '.featured': large(scaled(345)),
    '.rounded-corners': { borderRadius: 4 },
    '.circular': { borderRadius: 1000 },
    '.placeholder': { backgroundColor: shadeColour(0.08) },
    '.preview': { flex: 1 },
  }
}
