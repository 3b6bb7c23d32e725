import type { Id } from '@app/resources'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import type { ComponentType, ReactNode } from 'react'
import { ext } from '../names'
import type { Place } from '../places'

interface OpensPlaceDetails {
  place: Place
  /** Of the screen that shows the place. */
  navigation?: { getState?: () => { routes?: { name: string }[] } | undefined }
  /** Draws a place's card on the maps that follow. */
  renderSelectedMarkerView?: (placeId: Id) => ReactNode
}

export function openPlaceDetailsScreen({ place, navigation, renderSelectedMarkerView }: OpensPlaceDetails): void {
  const routes = navigation?.getState?.()?.routes ?? []
  // A second press, or a card on the map of a place: its details are open already.
  if (routes.some(({ name }) => name.toLowerCase().includes('placedetails'))) return
  navigateTo(ext('PlaceDetails'), { title: place.name, place, renderSelectedMarkerView })
}

/** Makes a press on a place open its details. */
export const withOpenPlaceDetails = <Props extends { place?: Place }>(Shown: ComponentType<Props>, handlerName = 'onPress') =>
  function OpeningPlaceDetails(props: Omit<Props, 'place' | 'onPress'> & OpensPlaceDetails) {
    return <Shown {...(props as unknown as Props)} {...{ [handlerName]: () => openPlaceDetailsScreen(props) }} />
  }
