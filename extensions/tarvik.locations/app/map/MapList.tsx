import type { Point } from '@app/device/map'
import type { DevicePosition } from '@app/device/position'
import { bindStyle, EmptyStateView, prefetchImage, Spinner, View } from '@app/kit'
import { type Id, useResourceList } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useSelector } from 'brivola.redux/app/state'
import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react'
import type { ImageRequireSource } from 'react-native'
import pinDark from '../assets/images/pin-dark.png'
import pinLight from '../assets/images/pin-light.png'
import type { ListSettings } from '../list/listSettings'
import { SearchBox } from '../list/SearchBox'
import { ext } from '../names'
import type { Place } from '../places'
import { fetchFilteredOverviewData, fetchOverviewData } from '../state/requests'
import { getLocationsState, overviewKey } from '../state/state'
import { t } from '../texts'
import { ClusterMapView } from './ClusterMapView'
import { hasLocalOverviewData, localOverviewData } from './localOverviewData'
import { createMarkerFromPlace, createMarkersFromPlaces, markerAtPress, nearestTo, type PlaceMarker } from './markers'
import { ServersideClusteredMapView } from './ServersideClusteredMapView'
import { regionAt, startRegion } from './startRegion'
import { useScopedOverview } from './useScopedOverview'
import { useSelectedMarker } from './useSelectedMarker'

interface MapListProps extends Partial<Pick<ListSettings, 'enableClustering' | 'enableServerClustering' | 'clusterExtent'>> {
  /** Shown in place of what the server has. */
  places?: readonly Place[]
  selectedPlace?: Place
  /** One of these chooses what the server is asked for. */
  selectedCategory?: { id: Id }
  activeFilter?: string
  currentLocation?: DevicePosition | null
  initialRegion?: Point
  /** The card of the chosen place, under the map. */
  renderSelectedMarkerView: (placeId: Id) => ReactNode
  /** Given, a search box lies on the map: searching itself is for the list. */
  onSearchFocus?: () => void
  searchText?: string
  onSearchClear?: () => void
}

const noPlaces: readonly Place[] = []

/** The client's pin; the app's own one where he has none, or one that can't be loaded: the map would show no place. */
function usePin(address: string | undefined, usual: ImageRequireSource) {
  const [failed, setFailed] = useState<string>()
  useEffect(() => {
    if (address) prefetchImage(address).catch(() => setFailed(address))
  }, [address])
  return useMemo(() => (address && address !== failed ? { uri: address } : usual), [address, failed, usual])
}

/** Pictures of the places on the map. */
export function useMarkerImages() {
  const { marker_image: light, selected_marker_image: dark } = useSelector(state => getVrelSettings(state, 'locations')) ?? {}
  const [markerImage, selectedMarkerImage] = [usePin(light, pinLight), usePin(dark, pinDark)]
  return useMemo(() => ({ markerImage, selectedMarkerImage }), [markerImage, selectedMarkerImage])
}

/** The places that the server has for a category or a filter, in their short form. */
function useOverview(isUsed: boolean, category?: Id, filter?: string) {
  const load = () => (category === undefined ? fetchFilteredOverviewData(filter) : fetchOverviewData(category))
  return useResourceList<Place>(state => getLocationsState(state).placesOverview, {
    key: (isUsed && overviewKey(category, undefined, filter)) || 'unused',
    load: isUsed && (category !== undefined || Boolean(filter)) && load,
  })
}

/** A map of places with a card for the chosen one. */
export const MapList = bindStyle(ext('MapList'))<MapListProps>(props => {
  const { places = noPlaces, selectedCategory, activeFilter, currentLocation, selectedPlace, style } = props
  const isGiven = places.length > 0 || hasLocalOverviewData()
  const isServerClustered = props.enableServerClustering === 'yes' && !isGiven
  const overview = useOverview(!isGiven && !isServerClustered, selectedCategory?.id, activeFilter)
  const selectedAt = selectedPlace && createMarkerFromPlace(selectedPlace)
  // Near enough for the chosen place to stand alone.
  const scopeStart = selectedAt ? regionAt(selectedAt) : startRegion(currentLocation)
  const scoped = useScopedOverview(isServerClustered, scopeStart, selectedCategory?.id)
  const list = isServerClustered ? scoped.list : overview
  const shown = places.length ? places : isGiven ? localOverviewData : list.items

  const markers = useMemo(() => createMarkersFromPlaces(shown), [shown])
  // While the next section of the map is loading, the last one stays.
  const lastCells = useRef<PlaceMarker[]>([])
  if (markers.length) lastCells.current = markers
  const { selectedMarker, select } = useSelectedMarker({ markers, selectedPlace, currentLocation, isFixed: places.length > 0 })
  const images = useMarkerImages()

  if (!isServerClustered && !isGiven && list.status.isBusy && !markers.length) return <Spinner styleName="xl-gutter-top" />
  if (!isServerClustered && !markers.length) {
    return list.status.isError && !isGiven ? (
      <LoadFailure onRetry={list.refresh} />
    ) : (
      <EmptyStateView icon="directions" message={t('noLocationsProvidedErrorMessage')} />
    )
  }
  const drawn = isServerClustered ? lastCells.current : markers
  const look = {
    ...images,
    markers: drawn,
    selectedMarker,
    onMarkerPressed: (marker: PlaceMarker) => select(markerAtPress(drawn, marker, selectedMarker?.placeId)),
  }
  const start = selectedAt ?? props.initialRegion ?? nearestTo(markers, currentLocation?.coords)
  return (
    <View style={{ flex: 1 }}>
      <View style={{ flex: 1 }}>
        {isServerClustered ? (
          <ServersideClusteredMapView {...look} initialRegion={scoped.initialRegion} onRegionChange={scoped.onRegionChange} />
        ) : (
          <ClusterMapView
            {...look}
            initialRegion={regionAt(start!)}
            isClustered={props.enableClustering === 'yes'}
            clusterExtent={Number(props.clusterExtent) || undefined}
            showsUserLocation
          />
        )}
        {props.onSearchFocus && (
          <SearchBox
            style={style}
            value={props.searchText ?? ''}
            onFocus={props.onSearchFocus}
            onClear={() => props.onSearchClear?.()}
          />
        )}
      </View>
      {selectedMarker && props.renderSelectedMarkerView(selectedMarker.placeId)}
    </View>
  )
})
