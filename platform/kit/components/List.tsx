import { memoWithTexts } from '@app/framework/screens/memoWithTexts'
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
import { useMouseDrag } from './dragWithMouse'
import { useKeyboardRoom } from './keyboard'
import type { Kit } from './kitProps'
import { useListRole } from './listRole'
import { PullToRefresh } from './PullToRefresh'
import { scrolling } from './ScrollView'

// react-native-web still uses `InteractionManager`, but React Native has removed it from the types.
declare module 'react-native' {
  const InteractionManager: { setDeadline(ms: number): void }
}

export type ListProps<T> = Kit<FlatListProps<T>>

/** Number of rows that are rendered at once. A small number keeps the list responsive. */
const BATCH = 3
/** How much of a list is rendered: its visible height, and five times as much above and below. */
const WINDOW = 11

// Lists usually render more rows when the browser is idle. In Chrome, that can take seconds, so this sets a deadline.
if (Platform.OS === 'web') InteractionManager.setDeadline(16)

interface RowBoundaryProps {
  item: unknown
  children: ReactNode
}
/** Hides a row that fails to render, until its item changes. The other rows stay visible. */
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

/** React Native renders all rows again whenever it adds some. This component skips unchanged rows. */
const Row = memoWithTexts(({ render, extraData, ...info }: RowProps) => render(info))

function VirtualList<T>({ ref, onRefresh, refreshing, refreshControl, onScrollBeginDrag, ...props }: ListProps<T>) {
  const { renderItem: render, extraData } = props
  const ownRef = useRef<FlatList<T>>(null)
  const view = (ref as RefObject<FlatList<T> | null> | undefined) ?? ownRef
  // The list makes room for the on-screen keyboard, because its header may contain input fields, such as a filter.
  const { frame, ...room } = useKeyboardRoom(view, !props.horizontal && props.scrollEnabled !== false)
  useMouseDrag(view, Boolean(props.horizontal))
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

/** A list that only renders the rows near the visible part. */
export const List = bindStyle('brivola.ui.List')<ListProps<any>>(VirtualList) as typeof VirtualList
