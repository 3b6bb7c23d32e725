import { Caption, EmptyStateView, GridRow, groupRows, ListView, View } from '@app/kit'
import type { AnyValue } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { type ReactNode, useCallback, useMemo, useState } from 'react'
import { GenericFilter } from 'tarvik.vrelmont/app/lists/GenericFilter'
import { t } from '../texts'
import type { FilteredContent } from './useFilteredContent'

const COLUMNS = 2

const panelStyle = { container: { margin: 15 } }

interface GridLine<Item> {
  /** The id of the line's first item, which serves as the line's key. */
  id: string
  items: Item[]
}

/**
 * Groups items into lines of two, with a featured first item on a line of its own. Reuses unchanged lines, so that they aren't
 * rendered again.
 */
function useGridLines<Item extends { id: string }>(items: Item[], hasFeaturedItem: boolean): GridLine<Item>[] {
  const [known] = useState(() => new WeakMap<Item, GridLine<Item>>())
  return useMemo(() => {
    const widthOf = (item: Item) => (hasFeaturedItem && item === items[0] ? COLUMNS : 1)
    return groupRows(items, COLUMNS, widthOf).map(row => {
      const before = known.get(row[0])
      if (before?.items.length === row.length && before.items.every((item, i) => item === row[i])) return before
      const line = { id: row[0].id, items: row }
      known.set(row[0], line)
      return line
    })
  }, [items, hasFeaturedItem, known])
}

interface FilteredContentListProps<Item> {
  content: FilteredContent<Item>
  /** Must be memoised, so that only changed rows are rendered again. */
  renderItem: (item: Item) => ReactNode
  renderFeaturedItem: (item: Item) => ReactNode
  isGrid?: boolean
  hasFeaturedItem?: boolean
  isFilterCollapsed: boolean
  toggleFilter: () => void
  /** Shown if the list is empty, unless the customer has searched. */
  noneText: string
  /** Shown below an empty list if customers can choose another filter. */
  noneFilteredText: string
  /** Drawn below the filters. */
  header?: ReactNode
  style?: { list?: object; grid?: object }
  testID: string
}

/** Lists the loaded items as rows or in a grid of two columns, below the filter panel. */
export function FilteredContentList<Item extends { id: string }>(props: FilteredContentListProps<Item>) {
  const { content, renderItem, renderFeaturedItem, isGrid = false, style = {}, testID } = props
  const { list, filters, changeFilter } = content
  const { isError, isBusy, isInitialized } = list.status
  const hasFeaturedItem = Boolean(props.hasFeaturedItem) && list.items.length > 0
  const lines = useGridLines(list.items, hasFeaturedItem)
  const isFiltered = filters.length > 0
  const isEmpty = isInitialized && !isBusy && !isError && !list.items.length

  const { grid } = style
  const renderLine = useCallback(
    ({ items }: GridLine<Item>) => (
      <GridRow columns={COLUMNS} style={grid}>
        {items.map(item => (
          <View key={item.id} styleName="flexible">
            {renderItem(item)}
          </View>
        ))}
      </GridRow>
    ),
    [renderItem, grid],
  )
  const renderFeaturedLine = useCallback(({ items }: GridLine<Item>) => renderFeaturedItem(items[0]), [renderFeaturedItem])
  const rows = isGrid
    ? { data: lines, renderRow: renderLine, renderFeaturedItem: renderFeaturedLine }
    : { data: list.items, renderRow: renderItem, renderFeaturedItem }
  return (
    <ListView<AnyValue>
      testID={testID}
      list={list}
      {...rows}
      loading={isBusy || !isInitialized}
      hasFeaturedItem={hasFeaturedItem}
      renderHeader={() => (
        <>
          {isFiltered && (
            <GenericFilter
              filters={filters}
              onFilterChange={changeFilter}
              isCollapsible
              isCollapsed={props.isFilterCollapsed}
              toggleFilter={props.toggleFilter}
              style={panelStyle}
            />
          )}
          {props.header}
        </>
      )}
      renderFooter={() =>
        isFiltered && isEmpty ? <Caption styleName="h-center lg-gutter">{props.noneFilteredText}</Caption> : null
      }
      emptyView={
        isError ? (
          <LoadFailure onRetry={list.refresh} />
        ) : content.searchText ? (
          <EmptyStateView icon="search" message={t('noSearchResultsText')} />
        ) : (
          <EmptyStateView icon="error" message={props.noneText} />
        )
      }
      initialListSize={8}
      style={style.list}
    />
  )
}
