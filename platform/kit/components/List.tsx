import { memo, useCallback } from 'react'
import { FlatList, type FlatListProps, type ListRenderItem, type ListRenderItemInfo } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { useDragReports } from './dragReports'
import type { Kit } from './kitProps'
import { PullToRefresh } from './PullToRefresh'
import { asPlainColumn } from './plainColumn'
import { scrolling } from './scrolling'

export type ListProps<T> = Kit<FlatListProps<T>>

/** Few rows at a time, and five screens of them on each side: the list answers the thumb in between. */
const BATCH = 3
const WINDOW = 11

type RowProps = ListRenderItemInfo<any> & { render: ListRenderItem<any>; extraData: unknown }

/** The list draws all its rows whenever it adds some; only a changed row has to follow. */
const Row = memo(({ render, extraData, ...info }: RowProps) => render(info))

function VirtualList<T>({ onRefresh, refreshing, refreshControl, onScrollBeginDrag, ...props }: ListProps<T>) {
  const { renderItem: render, extraData } = props
  const renderItem = useCallback(
    (info: ListRenderItemInfo<T>) => (render ? <Row {...info} render={render} extraData={extraData} /> : null),
    [render, extraData],
  )
  const drags = useDragReports(onScrollBeginDrag)
  const ownControl = onRefresh && <PullToRefresh refreshing={Boolean(refreshing)} onRefresh={onRefresh} />
  return (
    <FlatList<T>
      maxToRenderPerBatch={BATCH}
      windowSize={WINDOW}
      {...asPlainColumn(scrolling(props))}
      {...drags}
      renderItem={renderItem}
      refreshControl={refreshControl ?? (ownControl || undefined)}
    />
  )
}

/** A long list: only the rows near the window are drawn. */
export const List = bindStyle('brivola.ui.List')(VirtualList)
