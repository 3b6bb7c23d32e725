import { EmptyStateView, ListView, Screen } from '@app/kit'
import { isBusy, isError, isInitialized, shouldRefresh } from '@app/resources'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { type ReactNode, useEffect } from 'react'
import { t } from '../texts'

/** What a list of the server's data is made of. `fetchData` and `renderRow` are its own; the rest may replace the usual. */
export interface RemoteDataList<Item> {
  /** Loads or reloads the list. */
  fetchData(): void
  renderRow(item: Item): ReactNode
  refreshData?(): void
  loadMore?(): void
  getSectionId?(item: Item): string | number | undefined
  renderSectionHeader?(sectionId: string | number): ReactNode
  renderFeaturedItem?(item: Item): ReactNode
  /** Laid over the list's properties. */
  getListProps?(): object
  shouldRenderPlaceholderView?(data: Item[]): boolean
  renderPlaceholderView?(data: Item[]): ReactNode
}

interface RemoteDataListScreenProps<Item> {
  /** A list that carries its load status. */
  data: Item[]
  /** Loads the next page of a list. */
  next: (data: Item[]) => void
  list: RemoteDataList<Item>
  route?: { params?: object }
  style?: { screen?: object; list?: object; emptyState?: object }
  testID?: string
}

/** A loaded list stays when a refresh or a next page fails: pulling it down tries again. */
export const hasNothingToShow = (data: unknown[]): boolean =>
  (isInitialized(data) || isError(data)) && !isBusy(data) && !data.length

/** A screen that lists what the server has: loads when it is time, pages, and says so when there is nothing. */
export function RemoteDataListScreen<Item>({ data, next, list, style = {}, testID, ...props }: RemoteDataListScreenProps<Item>) {
  const { fetchData, refreshData = () => shouldRefresh(data) && fetchData() } = list
  // After every drawing: what has expired is asked for again.
  useEffect(() => {
    refreshData()
  })

  const placeholder = () => (
    <EmptyStateView
      icon="refresh"
      message={t(isError(data) ? 'unexpectedErrorMessage' : 'preview.noContentErrorMessage')}
      retryButtonTitle={t('tryAgainButton')}
      onRetry={fetchData}
      style={style.emptyState}
    />
  )
  const loadMore = list.loadMore ?? (() => !isBusy(data) && next(data))
  const isEmpty = (list.shouldRenderPlaceholderView ?? hasNothingToShow)(data)
  return (
    <Screen style={style.screen} testID={testID}>
      {isEmpty ? (
        (list.renderPlaceholderView?.(data) ?? placeholder())
      ) : (
        <ListView
          data={data}
          renderRow={list.renderRow}
          getSectionId={list.getSectionId as any}
          renderSectionHeader={list.renderSectionHeader as any}
          loading={isBusy(data) || !isInitialized(data)}
          onRefresh={fetchData}
          onLoadMore={loadMore}
          hasFeaturedItem={Boolean(getRouteParams(props).screenSettings?.hasFeaturedItem)}
          renderFeaturedItem={list.renderFeaturedItem}
          style={style.list}
          initialListSize={1}
          {...list.getListProps?.()}
        />
      )}
    </Screen>
  )
}
