import { memoWithTexts } from '@app/framework/screens/memoWithTexts'
import { type ComponentType, type ReactElement, type ReactNode, useCallback, useMemo } from 'react'
import { type FlatListProps, View } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import type { Kit } from './kitProps'
import { List } from './List'
import { useListLoading } from './listLoading'
import { Spinner } from './progress'

/** The result of `useResourceList`. */
interface LoadedList<T> {
  items: readonly T[]
  status: { isBusy: boolean; hasMore: boolean }
  refresh: () => unknown
  next: () => unknown
}

type SectionId = string | number | undefined

type ListViewProps<T> = Kit<Omit<FlatListProps<T>, 'data' | 'renderItem' | 'onRefresh' | 'refreshing'>> & {
  /** A list from `useResourceList`, which provides items, loading state, refresh and paging. */
  list?: LoadedList<T>
  /** The items to show. Default: all items of `list`. */
  data?: readonly T[] | null
  renderRow: (item: T, index: number) => ReactNode
  loading?: boolean
  onRefresh?: () => void
  onLoadMore?: () => void
  /** Draws the first item with `renderFeaturedItem`. */
  hasFeaturedItem?: boolean
  renderFeaturedItem?: (item: T) => ReactNode
  getSectionId?: (item: T) => SectionId
  renderSectionHeader?: (id: any) => ReactNode
  /** Replaces the kit's pull-to-refresh control. */
  RefreshControl?: ComponentType<{ refreshing: boolean; onRefresh: () => void }>
  renderHeader?: () => ReactNode
  renderFooter?: () => ReactNode
  emptyView?: ReactNode
  initialListSize?: number
}

function SectionedList<T>(props: ListViewProps<T>) {
  const {
    list: source,
    data = source?.items,
    loading = source?.status.isBusy ?? false,
    onRefresh = source?.refresh,
    onLoadMore = source?.status.hasMore ? source.next : undefined,
    renderRow,
    hasFeaturedItem,
    renderFeaturedItem = renderRow,
    getSectionId,
    renderSectionHeader = nothing,
    renderHeader,
    renderFooter,
    emptyView,
    initialListSize = 10,
    contentContainerStyle,
    RefreshControl,
    onScrollBeginDrag,
    ...list
  } = props
  const items = data ?? noItems
  const { isLoadingMore, tryAgain, handlers } = useListLoading(source?.items ?? items, { loading, onRefresh, onLoadMore })
  // Memoised, so that a change of `loading` doesn't render all rows again.
  const rows = useMemo(() => planRows(items, { hasFeaturedItem, getSectionId }), [items, hasFeaturedItem, getSectionId])
  const renderItem = useCallback(
    ({ item: { kind, value, index } }: { item: ListRow<T> }) => {
      const draw = { item: renderRow, featured: renderFeaturedItem, section: renderSectionHeader }
      return <Row value={value} index={index} render={draw[kind]} />
    },
    [renderRow, renderFeaturedItem, renderSectionHeader],
  )
  return (
    <List<ListRow<T>>
      // Half a window before the end. Otherwise, customers would always wait for the next page there.
      onEndReachedThreshold={0.5}
      {...(list as object)}
      {...handlers}
      onScrollBeginDrag={event => {
        tryAgain()
        onScrollBeginDrag?.(event)
      }}
      refreshControl={
        RefreshControl && handlers.onRefresh && <RefreshControl refreshing={handlers.refreshing} onRefresh={handlers.onRefresh} />
      }
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderItem}
      initialNumToRender={initialListSize}
      contentContainerStyle={[!items.length && fill, contentContainerStyle]}
      ListHeaderComponent={renderHeader?.() as ReactElement | undefined}
      ListEmptyComponent={<View style={fill}>{loading ? <Spinner styleName="xl-gutter" /> : emptyView}</View>}
      ListFooterComponent={
        <>
          {isLoadingMore && items.length > 0 && <Spinner styleName="lg-gutter" />}
          {renderFooter?.()}
        </>
      }
    />
  )
}

const fill = { flexGrow: 1 }
const nothing = () => null
const noItems: readonly never[] = []
const keyOf = ({ key }: { key: string }) => key

/** Renders its content again only if its props change. This keeps scrolling smooth with thousands of rows. */
const Row = memoWithTexts(
  ({ value, index, render }: { value: any; index: number; render: (value: any, index: number) => ReactNode }) =>
    render(value, index),
)

/** A list with sections, a featured item, paging, pull-to-refresh and an empty view. */
export const ListView = bindStyle('brivola.ui.ListView')<ListViewProps<any>>(SectionedList) as typeof SectionedList

type ListRow<T> = { key: string; index: number } & (
  | { kind: 'featured' | 'item'; value: T }
  | { kind: 'section'; value: string | number | undefined }
)

interface Plan<T> {
  hasFeaturedItem?: boolean
  getSectionId?: (item: T) => string | number | undefined
}

export const idOf = (item: any): string | number | undefined => item?.id ?? undefined

/** Returns the rows from top to bottom. Adjacent items with the same section id share a section header. */
export function planRows<T>(data: readonly T[], { hasFeaturedItem, getSectionId }: Plan<T>): ListRow<T>[] {
  const rows: ListRow<T>[] = []
  const usedKeys = new Set<string>()
  let section: { id: unknown } | undefined
  data.forEach((item, index) => {
    // Overlapping pages can contain an item twice. Duplicate keys would leave stale rows on the screen.
    const id = String(idOf(item) ?? index)
    const key = usedKeys.has(id) ? `${id}.${index}` : id
    usedKeys.add(key)
    if (hasFeaturedItem && index === 0) {
      rows.push({ kind: 'featured', key, index, value: item })
      return
    }
    const sectionId = getSectionId?.(item)
    if (getSectionId && section?.id !== sectionId) {
      section = { id: sectionId }
      rows.push({ kind: 'section', key: `section ${key}`, index, value: sectionId })
    }
    rows.push({ kind: 'item', key, index, value: item })
  })
  return rows
}
