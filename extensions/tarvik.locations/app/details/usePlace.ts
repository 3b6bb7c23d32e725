import { type Id, queryClient, useOnReturn } from '@app/resources'
import { useQuery } from '@tanstack/react-query'
import { getUser } from 'brivola.application/app/customer/selectors'
import { selectors } from 'brivola.i18n/app/state'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { type ReactNode, useRef, useState } from 'react'
import { getPlaceIdFromCustomUserFields } from '../favourite/useFavouriteLocation'
import { LOCATIONS_QUERY_KEYS } from '../names'
import type { Place } from '../places'
import { fetchLocationById } from '../state/requests'

export interface PlaceParams {
  place?: Place
  placeId?: Id
  /** Draws the place's card below the map. */
  renderSelectedMarkerView?: (placeId: Id) => ReactNode
}

/** Loads a place. Reloads it when the customer returns, because it may have changed its opening hours. */
export function usePlaceById(id?: Id) {
  const queryKey = [LOCATIONS_QUERY_KEYS.LOCATION, String(id ?? '')]
  useOnReturn(() => queryClient.invalidateQueries({ queryKey }, { cancelRefetch: false }))
  return useQuery({ queryKey, queryFn: () => fetchLocationById(id), enabled: id !== undefined, retry: false })
}

/**
 * Returns the place that a screen shows: the one passed by the caller, the one whose id is in a link or the shortcut's settings,
 * or the customer's favourite. If the customer chooses a new favourite, the screen shows that one.
 */
export function usePlace(route?: { params?: PlaceParams }) {
  const { place: passedPlace, placeId, shortcut } = getRouteParams({ route })
  const { placeId: settingsId, customUserfieldKey } = shortcut?.settings ?? {}
  const favouriteId = useSelector(
    state => customUserfieldKey && getPlaceIdFromCustomUserFields(getUser(state)?.custom_fields, customUserfieldKey),
  ) as Id | undefined

  const [firstId] = useState<Id | undefined>(placeId || settingsId || favouriteId || undefined)
  const favourite = useRef({ seen: favouriteId, chosen: undefined as Id | undefined })
  if (favouriteId !== favourite.current.seen)
    favourite.current = { seen: favouriteId, chosen: favouriteId || favourite.current.chosen }
  const { chosen } = favourite.current

  const language = useSelector(selectors.getSelectedLocale)
  const [firstLanguage] = useState(language)
  // The passed place is only loaded again when it may have changed.
  const [hasReturned, setReturned] = useState(false)
  useOnReturn(() => setReturned(true))
  const isPassedCurrent = language === firstLanguage && !hasReturned
  const id = chosen ?? (!passedPlace ? firstId : isPassedCurrent ? undefined : passedPlace.id)
  const query = usePlaceById(id)
  // Another screen may have loaded the place long before the caller did.
  const [openedAt] = useState(() => Date.now())
  const isLoaded = id !== undefined && query.data !== undefined && (!passedPlace || query.dataUpdatedAt >= openedAt)
  /** The loaded place, if the client still has it. While it is loading, the place that the caller passed in. */
  const place = isLoaded ? (query.data ?? undefined) : passedPlace
  return {
    place,
    isLoading: !place && query.isFetching,
    isUnknown: id === undefined && !passedPlace,
    isDeleted: query.data === null,
    reload: () => void query.refetch(),
  }
}
