import type { Id } from '@app/resources'
import { useQuery } from '@tanstack/react-query'
import { getUser, isAuthenticated } from 'brivola.application/app/customer/selectors'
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
  /** Draws the place's card on top of the map. */
  renderSelectedMarkerView?: (placeId: Id) => ReactNode
}

export const usePlaceById = (id?: Id) =>
  useQuery({
    queryKey: [LOCATIONS_QUERY_KEYS.LOCATION, String(id ?? '')],
    queryFn: () => fetchLocationById(id),
    enabled: id !== undefined,
    retry: false,
  })

/**
 * Returns the place that a screen shows: the one passed by the caller, the one whose id is in a link or the shortcut's settings, or the
 * customer's favourite. If the customer changes their favourite, the open screen shows the new one.
 */
export function usePlace(route?: { params?: PlaceParams }) {
  const { place: given, placeId, shortcut } = getRouteParams({ route })
  const { placeId: fixedId, customUserfieldKey } = shortcut?.settings ?? {}
  const isSignedIn = useSelector(isAuthenticated)
  const ownId = useSelector(
    state => customUserfieldKey && getPlaceIdFromCustomUserFields(getUser(state)?.custom_fields, customUserfieldKey),
  ) as Id | undefined

  const [firstId] = useState<Id | undefined>(placeId || fixedId || (isSignedIn && ownId) || undefined)
  const own = useRef({ seen: ownId, chosen: undefined as Id | undefined })
  if (ownId !== own.current.seen) own.current = { seen: ownId, chosen: ownId || own.current.chosen }
  const { chosen } = own.current

  const language = useSelector(selectors.getSelectedLocale)
  const [givenIn] = useState(language)
  const id = chosen ?? (!given ? firstId : language === givenIn ? undefined : given.id)
  const query = usePlaceById(id)
  /** The place passed by the caller, until the full record is loaded. It also stays visible while the language changes. */
  const place = (id === undefined ? undefined : query.data) ?? given
  return {
    place,
    /** False while a place that is already shown is loaded again. */
    isLoading: !place && query.isFetching,
    isUnknown: id === undefined && !given,
    reload: () => void query.refetch(),
  }
}
