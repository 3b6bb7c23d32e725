import { Component, memo, type ReactNode, type RefObject, useCallback, useRef } from 'react'
import {
  FlatList,
  type FlatListProps,
  InteractionManager,
  type ListRenderItem,
  type ListRenderItemInfo,
  Platform,
  StyleSheet,
} from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { useDragReports } from './dragReports'
import { useKeyboardRoom } from './keyboard'
import type { Kit } from './kitProps'
import { PullToRefresh } from './PullToRefresh'
import { scrolling } from './ScrollView'

export type ListProps<T> = Kit<FlatListProps<T>>

/** Few rows at a time, and five screens of them on each side: the list answers the thumb in between. */
const BATCH = 3
const WINDOW = 11

// Lists in a browser add rows when it is idle, which Chrome does not call itself for seconds, or ever, after a turn of the wheel.
// With a deadline they take a timer.
if (Platform.OS === 'web') InteractionManager.setDeadline(16)

interface RowBoundaryProps {
  item: unknown
  children: ReactNode
}
/** A row whose item can't be drawn is left out, until it changes: the others must not go with it. */
export class RowBoundary extends Component<RowBoundaryProps, { item?: unknown; failed: boolean }> {
  override state = { item: this.props.item, failed: false }

  static getDerivedStateFromError = () => ({ failed: true })
  static getDerivedStateFromProps = ({ item }: RowBoundaryProps, state: { item?: unknown }) =>
    item === state.item ? null : { item, failed: false }

  override render() {
    return this.state.failed ? null : this.props.children
  }
}

type RowProps = ListRenderItemInfo<any> & { render: ListRenderItem<any>; extraData: unknown }

/** The list draws all its rows whenever it adds some; only a changed row has to follow. */
const Row = memo(({ render, extraData, ...info }: RowProps) => render(info))

function VirtualList<T>({ ref, onRefresh, refreshing, refreshControl, onScrollBeginDrag, ...props }: ListProps<T>) {
  const { renderItem: render, extraData } = props
  const ownRef = useRef<FlatList<T>>(null)
  const view = (ref as RefObject<FlatList<T> | null> | undefined) ?? ownRef
  // A filter above the rows has fields.
  const { frame, ...room } = useKeyboardRoom(view, !props.horizontal && props.scrollEnabled !== false)
  const { style, ...list } = asPlainColumn(scrolling(props))
  const renderItem = useCallback(
    (info: ListRenderItemInfo<T>) =>
      render ? (
        <RowBoundary item={info.item}>
          <Row {...info} render={render} extraData={extraData} />
        </RowBoundary>
      ) : null,
    [render, extraData],
  )
  const drags = useDragReports(onScrollBeginDrag)
  const ownControl = onRefresh && <PullToRefresh refreshing={Boolean(refreshing)} onRefresh={onRefresh} />
  return (
    <FlatList<T>
      maxToRenderPerBatch={BATCH}
      windowSize={WINDOW}
      {...room}
      {...list}
      {...drags}
      ref={view}
      style={frame ? [style, frame] : style}
      renderItem={renderItem}
      refreshControl={refreshControl ?? (ownControl || undefined)}
    />
  )
}

/** A long list: only the rows near the window are drawn. */
export const List = bindStyle('brivola.ui.List')<ListProps<any>>(VirtualList) as typeof VirtualList

const placing = ['alignItems', 'justifyContent', 'flexDirection', 'flexWrap', 'gap', 'rowGap', 'columnGap'] as const

const block = { display: 'block' } as object

/** A browser lays out rows that only follow one another several times faster than a flexible column, which looks the same then. */
function asPlainColumn<Props extends Partial<FlatListProps<any>>>(props: Props): Props {
  const { data, horizontal, contentContainerStyle } = props
  const content = StyleSheet.flatten(contentContainerStyle) ?? {}
  // Without rows the view in their place may want to fill the list.
  if (Platform.OS !== 'web' || !data?.length || horizontal || placing.some(name => content[name] !== undefined)) return props
  return { ...props, contentContainerStyle: [contentContainerStyle, block] }
}
