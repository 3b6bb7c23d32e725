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
  /** The card over the map. */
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
 * The place that a screen is about: handed over, named by a link or by the shortcut, or the customer's own. A new choice of his
 * shows while the screen is open.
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
  /** What was handed over stays in view until the customer's new place is there, or the same one in his new language. */
  const place = (id === undefined ? undefined : query.data) ?? given
  return {
    place,
    /** A place in view stays there while it is asked for again, as when the customer comes back to the window. */
    isLoading: !place && query.isFetching,
    isUnknown: id === undefined && !given,
    reload: () => void query.refetch(),
  }
}
