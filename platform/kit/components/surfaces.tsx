import { Children, type ReactNode } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { include, type Style } from '../style/merge'
import { themeColour, variable } from '../style/variables'
import { forScreenReaders, type Kit } from './kitProps'
import { Caption } from './Text'
import { container, containerIncludes, rowByDefault } from './View'

export const Row = container('brivola.ui.Row', rowByDefault)

export const Card = container('brivola.ui.Card')

export const Tile = container('brivola.ui.Tile')

export const Overlay = container('brivola.ui.Overlay')

/** A line, a gap or a band between things; see its style names. */
export const Divider = container('brivola.ui.Divider', () => '')

interface SectionHeaderProps {
  styleName?: string
  children: ReactNode
}

/** The band with the name of what follows it. */
export const SectionHeader = ({ styleName = '', children }: SectionHeaderProps) => (
  <Divider styleName={`section-header ${styleName}`.trim()}>
    <Caption accessibilityRole="header">{children}</Caption>
  </Divider>
)

type GridRowProps = Kit<ViewProps> & { columns: number }

/** Equal cells side by side, as far apart as the row's padding; a short row keeps the width of its cells. */
export const GridRow = bindStyle('brivola.ui.GridRow')(({ columns, style, styleName, children, ...props }: GridRowProps) => {
  const cells: ReactNode[] = Children.toArray(children)
  while (cells.length < columns) cells.push(null)
  return (
    <View {...forScreenReaders(props)} style={[leafStyle(style), { columnGap: style.columnGap ?? style.padding }]}>
      {cells.map((cell, column) => (
        <View key={column} style={cellStyle}>
          {cell}
        </View>
      ))}
    </View>
  )
})

const cellStyle = { flex: 1 }

/** Fills rows of `columns` columns with the items in their order; an item takes `span(item)` columns. */
export function groupRows<Item>(items: Item[], columns: number, span: (item: Item) => number = () => 1): Item[][] {
  const rows: Item[][] = []
  let free = 0
  for (const item of items) {
    const width = span(item)
    if (!rows.length || width > free) {
      rows.push([])
      free = columns
    }
    rows[rows.length - 1].push(item)
    free -= width
  }
  return rows
}

const centred = { textAlign: 'center' }
const edges = { top: 0, right: 0, bottom: 0, left: 0 }
const noEdges = { top: null, right: null, bottom: null, left: null }

export const surfaceEntries = (): Style => ({
  'brivola.ui.Row': {
    ...containerIncludes,
    flexDirection: 'row',
    alignItems: 'center',
    padding: variable('mediumGutter'),
    'brivola.ui.Image': { marginRight: variable('mediumGutter') },
    'brivola.ui.ImageBackground': { marginRight: variable('mediumGutter') },
    '.small': { padding: variable('mediumGutter') / 2 },
  },
  'brivola.ui.Card': {
    ...containerIncludes,
    backgroundColor: themeColour('paperColor'),
    borderRadius: 4,
    shadowColor: themeColour('shadowColor'),
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.15,
    shadowRadius: 3,
    elevation: 2,
  },
  // How a tile looks on a picture is told by the picture's entry.
  'brivola.ui.Tile': {
    ...containerIncludes,
    '.text-centric': {
      alignItems: 'center',
      'brivola.ui.Heading': centred,
      'brivola.ui.Title': centred,
      'brivola.ui.Subtitle': centred,
      'brivola.ui.Caption': centred,
      'brivola.ui.Text': centred,
    },
  },
  'brivola.ui.Overlay': {
    ...containerIncludes,
    position: 'absolute',
    ...edges,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: themeColour('imageOverlayColor'),
    'brivola.ui.Icon': { color: themeColour('imageOverlayTextColor') },
    '.rounded-small': { position: 'relative', ...noEdges, margin: 'auto', width: 40, height: 40, borderRadius: 20 },
  },
  'brivola.ui.Divider': {
    [include]: ['commonVariants', 'guttersMargin'],
    height: variable('largeGutter'),
    '.line': { height: StyleSheet.hairlineWidth, backgroundColor: themeColour('lineColor') },
    '.small': { width: 60 },
    '.center': { alignSelf: 'center' },
    '.section-header': {
      height: null,
      alignSelf: 'stretch',
      justifyContent: 'center',
      paddingHorizontal: variable('mediumGutter'),
      paddingVertical: variable('smallGutter'),
      backgroundColor: themeColour('sectionHeaderBackgroundColor'),
    },
  },
  'brivola.ui.GridRow': {
    [include]: ['commonVariants', 'guttersPadding'],
    flexDirection: 'row',
    padding: variable('smallGutter'),
  },
})
