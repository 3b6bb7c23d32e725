import { FlatList, type FlatListProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { useDragReports } from './dragReports'
import type { Kit } from './kitProps'
import { PullToRefresh } from './PullToRefresh'
import { scrolling } from './scrolling'

export type ListProps<T> = Kit<FlatListProps<T>>

function VirtualList<T>({ onRefresh, refreshing, refreshControl, onScrollBeginDrag, ...props }: ListProps<T>) {
  const drags = useDragReports(onScrollBeginDrag)
  const ownControl = onRefresh && <PullToRefresh refreshing={Boolean(refreshing)} onRefresh={onRefresh} />
  return <FlatList<T> {...scrolling(props)} {...drags} refreshControl={refreshControl ?? (ownControl || undefined)} />
}

/** A long list: only the rows near the window are drawn. */
export const List = bindStyle('brivola.ui.List')(VirtualList)
