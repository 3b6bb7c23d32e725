import { bindStyle, Text } from '@app/kit'
import { entry, type Id } from '@app/resources'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useSelector } from 'brivola.redux/app/state'
import { type ComponentType, type ReactNode, useMemo } from 'react'
import { ext } from '../names'
import type { Place } from '../places'
import { getLocationsState } from '../state/state'
import { t } from '../texts'

/** Says that a place is closed temporarily or for good. Renders nothing for other places. */
export const BusinessStatus = bindStyle(ext('BusinessStatus'))<{ place?: Place }>(({ place, style }) => {
  const { permanently_closed: forGood, temporarily_closed: forNow } = place?.opening_hours ?? {}
  if (!forGood && !forNow) return null
  return (
    <Text style={style.statusText}>{t(`businessStatus.${forGood ? 'permanentlyClosedStatus' : 'temporarilyClosedStatus'}`)}</Text>
  )
})

interface StoredPlaceProps {
  placeId: Id
  /** Shown if the store doesn't contain the place. Search results, for example, aren't stored. */
  passedPlace?: Place
  children: (place: Place) => ReactNode
}

/** Passes a place to `children`, by its id. Renders nothing until the place is loaded. */
export function StoredPlace({ placeId, passedPlace, children }: StoredPlaceProps) {
  const attributes = useSelector(state => entry(getLocationsState(state).places, placeId)?.attributes)
  const stored = useMemo(() => attributes && ({ ...attributes, id: placeId } as Place), [attributes, placeId])
  const place = stored ?? passedPlace
  return place ? children(place) : null
}

interface OpensPlaceDetails {
  place: Place
  /** The navigation of the screen that shows the place. */
  navigation?: { isFocused?: () => boolean }
  /** For the map that the details screen can open: draws the card of the selected place. */
  renderSelectedMarkerView?: (placeId: Id) => ReactNode
}

export function openPlaceDetailsScreen({ place, navigation, renderSelectedMarkerView }: OpensPlaceDetails): void {
  // Does nothing if the details already cover the list, for example after a double tap.
  if (navigation?.isFocused?.() === false) return
  navigateTo(ext('PlaceDetails'), { title: place.name, place, renderSelectedMarkerView })
}

/** Makes a component open the details of its place when it is tapped. */
export const withOpenPlaceDetails = <Props extends { place?: Place }>(Shown: ComponentType<Props>, handlerName = 'onPress') =>
  function OpeningPlaceDetails(props: Omit<Props, 'place' | 'onPress'> & OpensPlaceDetails) {
    return <Shown {...(props as unknown as Props)} {...{ [handlerName]: () => openPlaceDetailsScreen(props) }} />
  }
