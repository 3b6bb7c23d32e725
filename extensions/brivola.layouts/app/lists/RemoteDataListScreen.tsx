import { ListView, Screen } from '@app/kit'
import type { ResourceList } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { t } from 'brivola.application/app/texts'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import type { ReactNode } from 'react'

interface RemoteDataListScreenProps<Item> {
  /** The result of `useResourceList`. Its `items` may be filtered and sorted. */
  list: ResourceList<Item>
  renderRow(item: Item): ReactNode
  getSectionId?(item: Item): string | number | undefined
  renderSectionHeader?(sectionId: string | number): ReactNode
  renderFeaturedItem?(item: Item): ReactNode
  /** Returns props that override those of the list. */
  getListProps?(): object
  shouldRenderPlaceholderView?(list: ResourceList<Item>): boolean
  /** Replaces the usual message for a list that is empty or could not be loaded. */
  renderPlaceholderView?(list: ResourceList<Item>): ReactNode
  route?: { params?: object }
  style?: { screen?: object; list?: object; emptyState?: object }
  testID?: string
}

/** Returns whether the list is empty after loading. If a refresh fails, the old items stay visible. */
export const hasNothingToShow = ({ items, status }: ResourceList<unknown>): boolean =>
  status.isInitialized && !status.isBusy && !items.length

/** Explains why a list is empty, with a button that loads it again. */
export const ListPlaceholder = ({ list, style }: { list: Pick<ResourceList<unknown>, 'status' | 'refresh'>; style?: object }) => (
  <LoadFailure
    message={t(list.status.isError ? 'unexpectedErrorMessage' : 'emptyCollectionErrorMessage')}
    onRetry={list.refresh}
    style={style}
  />
)

/** Lists data from the server page by page, or shows a message if there is none. */
export function RemoteDataListScreen<Item>(props: RemoteDataListScreenProps<Item>) {
  const { list, renderRow, style = {}, testID, shouldRenderPlaceholderView = hasNothingToShow } = props
  return (
    <Screen style={style.screen} testID={testID}>
      {shouldRenderPlaceholderView(list) ? (
        (props.renderPlaceholderView?.(list) ?? <ListPlaceholder list={list} style={style.emptyState} />)
      ) : (
        <ListView
          list={list}
          renderRow={renderRow}
          getSectionId={props.getSectionId}
          renderSectionHeader={props.renderSectionHeader}
          hasFeaturedItem={getRouteParams(props).screenSettings?.hasFeaturedItem}
          renderFeaturedItem={props.renderFeaturedItem}
          style={style.list}
          initialListSize={1}
          {...props.getListProps?.()}
        />
      )}
    </Screen>
  )
}
