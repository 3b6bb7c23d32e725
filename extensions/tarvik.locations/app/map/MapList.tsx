import type { Point } from '@app/device/map'
import type { DevicePosition } from '@app/device/position'
import { bindStyle, EmptyStateView, Spinner, View } from '@app/kit'
import { type Id, isSameId, useResourceList } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { regionAround } from 'brivola.application/app/maps/positions'
import { useMarkerImages } from 'brivola.application/app/maps/useMarkerImages'
import { type ReactNode, useMemo, useRef } from 'react'
import type { ListSettings } from '../list/listSettings'
import { SearchBox } from '../list/SearchBox'
import { ext } from '../names'
import type { Place } from '../places'
import { fetchFilteredOverviewData, fetchOverviewData } from '../state/requests'
import { getLocationsState, overviewKey } from '../state/state'
import { t } from '../texts'
import { ClusterMapView } from './ClusterMapView'
import { hasLocalOverviewData, localOverviewData } from './localOverviewData'
import { createMarkerFromPlace, createMarkersFromPlaces, nearestTo, type PlaceMarker } from './markers'
import { ServersideClusteredMapView } from './ServersideClusteredMapView'
import { regionAt, startRegion } from './startRegion'
import { useScopedOverview } from './useScopedOverview'
import { useSelectedMarker } from './useSelectedMarker'

interface MapListProps extends Partial<Pick<ListSettings, 'enableClustering' | 'enableServerClustering' | 'clusterExtent'>> {
  /** The places to show. If empty, the map loads places from the server. */
  places?: readonly Place[]
  selectedPlace?: Place
  /** Limits the places from the server to a category or a filter. */
  selectedCategory?: { id: Id }
  activeFilter?: string
  currentLocation?: DevicePosition | null
  initialRegion?: Point
  /** Draws the card of the selected place below the map. `passedPlace` is set while `selectedPlace` is selected. */
  renderSelectedMarkerView: (placeId: Id, passedPlace?: Place) => ReactNode
  /** If set, there is a search field on top of the map. The search itself takes place in the list. */
  onSearchPress?: () => void
  searchText?: string
  onSearchClear?: () => void
}

const noPlaces: readonly Place[] = []

/** Loads the places of a category or filter, with only the fields that a map needs. */
function useOverview(isUsed: boolean, category?: Id, filter?: string) {
  const load = () => (category === undefined ? fetchFilteredOverviewData(filter) : fetchOverviewData(category))
  return useResourceList<Place>(state => getLocationsState(state).placesOverview, {
    key: (isUsed && overviewKey(category, undefined, filter)) || 'unused',
    load: isUsed && (category !== undefined || Boolean(filter)) && load,
  })
}

/** Shows places on a map, with a card for the selected one. */
export const MapList = bindStyle(ext('MapList'))<MapListProps>(props => {
  const { places = noPlaces, selectedCategory, activeFilter, currentLocation, selectedPlace, style } = props
  const isGiven = places.length > 0 || hasLocalOverviewData()
  const isServerClustered = props.enableServerClustering === 'yes' && !isGiven
  const overview = useOverview(!isGiven && !isServerClustered, selectedCategory?.id, activeFilter)
  const selectedAt = selectedPlace && createMarkerFromPlace(selectedPlace)
  // Zooms in on the selected place, close enough that it isn't part of a cluster.
  const scopeStart = selectedAt ? regionAt(selectedAt) : startRegion(currentLocation)
  const scoped = useScopedOverview(isServerClustered, scopeStart, { category: selectedCategory?.id, filter: activeFilter })
  const list = isServerClustered ? scoped.list : overview
  const shown = places.length ? places : isGiven ? localOverviewData : list.items

  const markers = useMemo(() => createMarkersFromPlaces(shown), [shown])
  // While the places of a new region are loading, the old pins stay visible.
  const lastCells = useRef<PlaceMarker[]>([])
  if (markers.length) lastCells.current = markers
  const { selectedMarker, select } = useSelectedMarker({ markers, selectedPlace, currentLocation, isFixed: places.length > 0 })
  const images = useMarkerImages()
  const passedPlace = isSameId(selectedPlace?.id, selectedMarker?.placeId) ? selectedPlace : undefined

  if (!isServerClustered && !isGiven && list.status.isBusy && !markers.length) return <Spinner styleName="xl-gutter-top" />
  if (!isServerClustered && !markers.length) {
    return list.status.isError && !isGiven ? (
      <LoadFailure onRetry={list.refresh} />
    ) : (
      <EmptyStateView icon="directions" message={t('noLocationsProvidedErrorMessage')} />
    )
  }
  const drawn = isServerClustered ? lastCells.current : markers
  const look = { ...images, markers: drawn, selectedMarker, onMarkerPressed: select }
  const start = selectedAt ?? props.initialRegion ?? nearestTo(markers, currentLocation?.coords)
  // If the customer's position is unknown, the first place of the list may be far away from them.
  const showsAll = !selectedAt && !currentLocation && !props.searchText
  return (
    <View style={{ flex: 1 }}>
      <View style={{ flex: 1 }}>
        {isServerClustered ? (
          <ServersideClusteredMapView {...look} initialRegion={scoped.initialRegion} onRegionChange={scoped.onRegionChange} />
        ) : (
          <ClusterMapView
            {...look}
            initialRegion={showsAll ? regionAround(markers) : regionAt(start!)}
            isClustered={props.enableClustering === 'yes'}
            clusterExtent={Number(props.clusterExtent) || undefined}
            showsUserLocation
          />
        )}
        {props.onSearchPress && (
          <SearchBox
            style={style}
            value={props.searchText ?? ''}
            onPress={props.onSearchPress}
            onClear={() => props.onSearchClear?.()}
          />
        )}
        {isServerClustered && !drawn.length && list.status.isError && (
          // Lies on the map, because a map that changes its size loads again and again while the server has a problem.
          <View style={style.failure}>
            <LoadFailure isPart onRetry={list.refresh} />
          </View>
        )}
      </View>
      {selectedMarker && props.renderSelectedMarkerView(selectedMarker.placeId, passedPlace)}
    </View>
  )
})
