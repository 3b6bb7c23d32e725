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
  /** Shown when there are no places, but not when they could not be loaded. */
  emptyView?: ReactNode
  style?: object
}

const emptyMessage = (searchText: string) => t(`preview.${searchText ? 'noResultsFoundMessage' : 'noContentErrorMessage'}`)

/** The places of a list, page by page as the customer scrolls. */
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
      keyboardShouldPersistTaps="handled"
      emptyView={hasFailed ? <LoadFailure onRetry={refresh} /> : noPlaces}
      style={style}
    />
  )
}

/** What a map shows while it is not known which places to draw; nothing once they are. */
export function MapPlaceholder({ list }: { list: PlaceList }) {
  const { hasFailed, isLoading, refresh, searchText } = list
  if (isLoading) return <Spinner styleName="xl-gutter-top" />
  return (
    <View styleName="flexible">
      {hasFailed ? <LoadFailure onRetry={refresh} /> : <EmptyStateView icon="error" message={emptyMessage(searchText)} />}
    </View>
  )
}
