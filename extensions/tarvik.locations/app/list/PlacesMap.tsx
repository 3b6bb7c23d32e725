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
  /** The card of the chosen place. */
  renderSelectedMarkerView: (placeId: Id) => ReactNode
  selectedPlace?: Place
  /** Given, the map has a search box that leads to the list. */
  onSearchFocus?: () => void
}

/** The places of a list on a map. */
export function PlacesMap({ list, settings, selectedPlace, onSearchFocus, renderSelectedMarkerView }: PlacesMapProps) {
  const [first] = list.places.items
  // With a search box of its own the map stays: there the customer changes what he looks for.
  const isSearchedHere = Boolean(onSearchFocus && list.searchText)
  const hasNothing = list.isWithoutPlaces || (!first && !isSearchedHere)
  if (hasNothing && !hasLocalOverviewData()) return <MapPlaceholder list={list} />
  return (
    <MapList
      // Another category or filter opens at its own places.
      key={String(list.selectedCategory?.id ?? list.activeFilter)}
      {...settings}
      {...{ renderSelectedMarkerView, selectedPlace, onSearchFocus }}
      initialRegion={first && createMarkerFromPlace(first)}
      selectedCategory={list.selectedCategory}
      activeFilter={list.activeFilter}
      currentLocation={list.currentLocation}
      searchText={list.searchText}
      onSearchClear={() => list.setSearchText('')}
    />
  )
}
