import { Children, type ReactNode } from 'react'
import { View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders, type Kit } from './kitProps'
import { Caption } from './Text'
import { container, rowByDefault } from './View'

export const Row = container('brivola.ui.Row', rowByDefault)

export const Card = container('brivola.ui.Card')

export const Tile = container('brivola.ui.Tile')

export const Overlay = container('brivola.ui.Overlay')

/** Separates elements. Its style name decides whether it is a line, a gap or a coloured band. */
export const Divider = container('brivola.ui.Divider', () => '')

interface SectionHeaderProps {
  styleName?: string
  children: ReactNode
}

export const SectionHeader = ({ styleName = '', children }: SectionHeaderProps) => (
  <Divider styleName={`section-header ${styleName}`.trim()}>
    <Caption styleName="bold-font" accessibilityRole="header">
      {children}
    </Caption>
  </Divider>
)

type GridRowProps = Kit<ViewProps> & { columns: number }

/** Shows its children side by side, in columns of equal width. If there are fewer children than columns, the rest stays empty. */
export const GridRow = bindStyle('brivola.ui.GridRow')<GridRowProps>(({ columns, style, styleName, children, ...props }) => {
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

/** Distributes items over rows with the given number of columns. `span` returns how many columns an item takes. */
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
