import { bindStyle, Text } from '@app/kit'
import { entry, type Id } from '@app/resources'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useSelector } from 'brivola.redux/app/state'
import { type ComponentType, type ReactNode, useMemo } from 'react'
import { ext } from '../names'
import type { Place } from '../places'
import { getLocationsState } from '../state/state'
import { t } from '../texts'

/** Tells that a place is closed, for now or for good; nothing for all others. */
export const BusinessStatus = bindStyle(ext('BusinessStatus'))<{ place?: Place }>(({ place, style }) => {
  const { permanently_closed: forGood, temporarily_closed: forNow } = place?.opening_hours ?? {}
  if (!forGood && !forNow) return null
  return (
    <Text style={style.statusText}>{t(`businessStatus.${forGood ? 'permanentlyClosedStatus' : 'temporarilyClosedStatus'}`)}</Text>
  )
})

interface StoredPlaceProps {
  placeId: Id
  children: (place: Place) => ReactNode
}

/** Draws a place that a map names by its id; nothing until it is loaded. */
export function StoredPlace({ placeId, children }: StoredPlaceProps) {
  const attributes = useSelector(state => entry(getLocationsState(state).places, placeId)?.attributes)
  const place = useMemo(() => attributes && ({ ...attributes, id: placeId } as Place), [attributes, placeId])
  return place ? children(place) : null
}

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
