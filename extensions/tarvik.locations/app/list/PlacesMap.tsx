import { entry, type Id } from '@app/resources'
import { useSelector } from 'brivola.redux/app/state'
import type { ReactNode } from 'react'
import { hasLocalOverviewData } from '../map/localOverviewData'
import { MapList } from '../map/MapList'
import type { Place } from '../places'
import { getLocationsState } from '../state/state'
import type { ListSettings } from './listSettings'
import { MapPlaceholder } from './PlaceRows'
import type { PlaceList } from './usePlaceList'

interface PlacesMapProps {
  list: PlaceList
  settings: ListSettings
  /** The card of the chosen place. */
  renderPlace: (place: Place) => ReactNode
  selectedPlace?: Place
  /** Given, the map has a search box that leads to the list. */
  onSearchFocus?: () => void
}

/** The places of a list on a map. */
export default function PlacesMap({ list, settings, renderPlace, selectedPlace, onSearchFocus }: PlacesMapProps) {
  const records = useSelector(state => getLocationsState(state).places)
  const hasNothing = list.isWithoutPlaces || (!list.places.items.length && !list.searchText)
  if (hasNothing && !hasLocalOverviewData()) return <MapPlaceholder list={list} />
  const renderSelectedMarkerView = (placeId: Id) => {
    const place = entry(records, placeId)?.attributes as Place | undefined
    return place && renderPlace({ ...place, id: placeId })
  }
  return (
    <MapList
      // Another category or filter opens at its own places.
      key={String(list.selectedCategory?.id ?? list.activeFilter)}
      {...settings}
      {...{ renderSelectedMarkerView, selectedPlace, onSearchFocus }}
      selectedCategory={list.selectedCategory}
      activeFilter={list.activeFilter}
      currentLocation={list.currentLocation}
      searchText={list.searchText}
      onSearchClear={() => list.setSearchText('')}
    />
  )
}
