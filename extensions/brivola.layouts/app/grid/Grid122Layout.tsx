import { bindStyle, type ListView, View } from '@app/kit'
import type { ComponentProps, ReactNode } from 'react'
import { ContentList, type EmptyStateProps } from '../items/ContentList'
import { ext } from '../names'
import { type GridItemOptions, type GridRow, mapDataFor122Layout } from './mapDataFor122Layout'

type Grid122LayoutProps = Omit<ComponentProps<typeof ListView>, 'renderRow'> &
  GridItemOptions &
  EmptyStateProps & { renderRow?: (row: GridRow) => ReactNode }

const drawRow = (row: GridRow) => <View styleName="flexible horizontal space-between">{row}</View>

/** A full-width item, then two rows of two, over and over. */
export const Grid122Layout = bindStyle(ext('Grid122Layout'))((props: Grid122LayoutProps) => {
  const { titleResolver, subtitleResolver, imageUrlResolver, hasFeaturedItem, onPress, renderActions, ...others } = props
  const { data, style, renderRow = drawRow, ...list } = others
  const rows = mapDataFor122Layout(data ?? [], props)
  return <ContentList {...list} data={rows} contentContainerStyle={style.list} renderRow={renderRow as (row: any) => ReactNode} />
})
