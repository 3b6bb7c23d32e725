import { EmptyStateView, ListView, Spinner, View } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import type { ReactNode } from 'react'
import type { Place } from '../places'
import { t } from '../texts'
import type { PlaceList } from './usePlaceList'

interface PlaceRowsProps {
  list: PlaceList
  renderRow: (place: Place) => ReactNode
  renderHeader?: () => ReactNode
  /** Shown if there are no places, but not if loading them has failed. */
  emptyView?: ReactNode
  style?: object
}

const emptyMessage = (searchText: string) => t(`preview.${searchText ? 'noResultsFoundMessage' : 'noContentErrorMessage'}`)

/** Lists places page by page. */
export function PlaceRows({ list, renderRow, renderHeader, emptyView, style }: PlaceRowsProps) {
  const { places, hasFailed, isLoading, refresh, searchText } = list
  const noPlaces = emptyView ?? <EmptyStateView icon="error" message={emptyMessage(searchText)} />
  return (
    <ListView
      testID="locations.list"
      list={{ ...places, refresh }}
      data={list.isWithoutPlaces ? [] : places.items}
      loading={isLoading}
      renderRow={renderRow}
      renderHeader={renderHeader}
      initialListSize={20}
      onEndReachedThreshold={0.4}
      emptyView={hasFailed ? <LoadFailure onRetry={refresh} /> : noPlaces}
      style={style}
    />
  )
}

/** Replaces a map whose places are still loading, couldn't be loaded, or don't exist. */
export function MapPlaceholder({ list }: { list: PlaceList }) {
  const { hasFailed, isLoading, refresh, searchText } = list
  if (isLoading) return <Spinner styleName="xl-gutter-top" />
  return (
    <View styleName="flexible">
      {hasFailed ? <LoadFailure onRetry={refresh} /> : <EmptyStateView icon="error" message={emptyMessage(searchText)} />}
    </View>
  )
}
