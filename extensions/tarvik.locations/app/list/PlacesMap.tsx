import type { Id } from '@app/resources'
import type { ReactNode } from 'react'
import { hasLocalOverviewData } from '../map/localOverviewData'
import { MapList } from '../map/MapList'
import { createMarkerFromPlace } from '../map/markers'
import type { Place } from '../places'
import type { ListSettings } from './listSettings'
import { MapPlaceholder } from './PlaceRows'
import type { PlaceList } from './usePlaceList'

interface PlacesMapProps {
  list: PlaceList
  settings: ListSettings
  /** Draws the card of the selected place. */
  renderSelectedMarkerView: (placeId: Id) => ReactNode
  selectedPlace?: Place
  /** If set, the map has a search field. Tapping the field calls this function, which opens the list. */
  onSearchPress?: () => void
}

export function PlacesMap({ list, settings, selectedPlace, onSearchPress, renderSelectedMarkerView }: PlacesMapProps) {
  const [first] = list.places.items
  // After a search without results the map stays, because its search field is the only way to change the search.
  const isSearching = Boolean(onSearchPress && list.searchText)
  const isEmpty = list.isWithoutPlaces || (!first && !isSearching)
  if (isEmpty && !hasLocalOverviewData()) return <MapPlaceholder list={list} />
  return (
    <MapList
      // A new key resets the map, so that it shows the area of the new category or filter.
      key={String(list.selectedCategory?.id ?? list.activeFilter)}
      {...settings}
      {...{ renderSelectedMarkerView, selectedPlace, onSearchPress }}
      initialRegion={first && createMarkerFromPlace(first)}
      selectedCategory={list.selectedCategory}
      activeFilter={list.activeFilter}
      currentLocation={list.currentLocation}
      searchText={list.searchText}
      onSearchClear={() => list.setSearchText('')}
    />
  )
}
