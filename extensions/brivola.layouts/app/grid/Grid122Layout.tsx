import { bindStyle, type ListView, View } from '@app/kit'
import type { ComponentProps, ReactElement, ReactNode } from 'react'
import { ContentList, type EmptyStateProps, type Item, type Resolver, resolveProp } from '../listParts'
import { ext } from '../names'
import { FeaturedGridRowItemView, FullGridRowItemView, HalfGridRowItemView } from './gridRowItemViews'

interface GridItemOptions {
  titleResolver: Resolver
  subtitleResolver?: Resolver
  imageUrlResolver?: Resolver
  /** The first item is drawn larger. */
  hasFeaturedItem?: boolean
  onPress?: (id: string) => void
  renderActions?: (id: string) => ReactNode
}

/** The one or two items of a row. */
export type GridRow = ReactElement[]

function viewAt(position: number, hasFeaturedItem?: boolean) {
  if (position === 0 && hasFeaturedItem) return FeaturedGridRowItemView
  return position % 5 === 0 ? FullGridRowItemView : HalfGridRowItemView
}

/** Arranges items in a pattern that repeats every five items: a row of one, then two rows of two. */
export function mapDataFor122Layout(items: readonly Item[], options: GridItemOptions): GridRow[] {
  const { titleResolver, subtitleResolver, imageUrlResolver, hasFeaturedItem, onPress, renderActions } = options
  const rows: GridRow[] = []
  items.forEach((item, position) => {
    const ItemView = viewAt(position, hasFeaturedItem)
    const view = (
      <ItemView
        key={item.id ?? position}
        id={item.id}
        title={resolveProp(item, titleResolver, '')}
        subtitle={resolveProp(item, subtitleResolver, '')}
        imageUrl={resolveProp(item, imageUrlResolver)}
        onPress={onPress}
        renderActions={renderActions}
      />
    )
    const isSecondInRow = [2, 4].includes(position % 5)
    if (isSecondInRow) rows.at(-1)!.push(view)
    else rows.push([view])
  })
  return rows
}

type Grid122LayoutProps = Omit<ComponentProps<typeof ListView>, 'renderRow'> &
  GridItemOptions &
  EmptyStateProps & { renderRow?: (row: GridRow) => ReactNode }

const drawRow = (row: GridRow) => <View styleName="flexible horizontal space-between">{row}</View>

/** Lists items in a repeating pattern: a row of one, then two rows of two. */
export const Grid122Layout = bindStyle(ext('Grid122Layout'))<Grid122LayoutProps>(props => {
  const { titleResolver, subtitleResolver, imageUrlResolver, hasFeaturedItem, onPress, renderActions, ...others } = props
  const { data, style, renderRow = drawRow, ...list } = others
  const rows = mapDataFor122Layout(data ?? [], props)
  return (
    <ContentList {...list} data={rows} contentContainerStyle={style.list} renderRow={renderRow as (row: Item) => ReactNode} />
  )
})
