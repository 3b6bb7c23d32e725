import { Children, type ReactNode } from 'react'
import { View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders } from './forScreenReaders'
import type { Kit } from './kitProps'

export type GridRowProps = Kit<ViewProps> & { columns: number }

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
