import { drawnWhenChanged } from '@app/framework/screens/drawnWhenChanged'
import { Component, type ReactNode, type RefObject, useCallback, useRef } from 'react'
import {
  FlatList,
  type FlatListProps,
  InteractionManager,
  type ListRenderItem,
  type ListRenderItemInfo,
  Platform,
} from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { useDragReports } from './dragReports'
import { useKeyboardRoom } from './keyboard'
import type { Kit } from './kitProps'
import { useListRole } from './listRole'
import { PullToRefresh } from './PullToRefresh'
import { scrolling } from './ScrollView'

// React Native has dropped it, its version for browsers has not.
declare module 'react-native' {
  const InteractionManager: { setDeadline(ms: number): void }
}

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
const Row = drawnWhenChanged(({ render, extraData, ...info }: RowProps) => render(info))

function VirtualList<T>({ ref, onRefresh, refreshing, refreshControl, onScrollBeginDrag, ...props }: ListProps<T>) {
  const { renderItem: render, extraData } = props
  const ownRef = useRef<FlatList<T>>(null)
  const view = (ref as RefObject<FlatList<T> | null> | undefined) ?? ownRef
  // A filter above the rows has fields.
  const { frame, ...room } = useKeyboardRoom(view, !props.horizontal && props.scrollEnabled !== false)
  const { style, ...list } = scrolling(props)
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
  const role = useListRole(props.horizontal ?? false)
  const ownControl = onRefresh && <PullToRefresh refreshing={Boolean(refreshing)} onRefresh={onRefresh} />
  return (
    <FlatList<T>
      maxToRenderPerBatch={BATCH}
      windowSize={WINDOW}
      {...role}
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
