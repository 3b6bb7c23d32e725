import { readRecord, useOnChange, useOnReturn } from '@app/resources'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useCallback, useEffect, useState } from 'react'
import { EVENTS_SCHEME } from '../names'
import { type Event, fetchEvents } from '../state'

export interface EventParams {
  event?: Event
  /** Set if the event was opened by a link or a push message. */
  eventId?: string | number
}

/**
 * Returns the event that a list has passed to the screen, or loads the event with the id in `eventId`. Loads it again when the
 * customer returns, because it may have been moved or cancelled.
 */
export function useEvent(route: { params?: EventParams }) {
  const { event: given, eventId = given?.id } = getRouteParams({ route })
  const dispatch = useDispatch()
  const stored = useSelector(state => (eventId ? readRecord<Event>(EVENTS_SCHEME, eventId, state) : undefined))
  const [{ isLoading, hasFailed }, setLoad] = useState({ isLoading: !given && Boolean(eventId), hasFailed: false })
  const [isLoaded, setLoaded] = useState(false)

  const load = useCallback(async () => {
    if (!eventId) return
    setLoad({ isLoading: true, hasFailed: false })
    // The tag "detail" keeps this response out of the lists of events.
    const isThere = await dispatch(fetchEvents({ 'filter[id]': eventId }, 'detail')).then(
      () => true,
      () => false,
    )
    setLoad({ isLoading: false, hasFailed: !isThere })
    if (isThere) setLoaded(true)
  }, [dispatch, eventId])
  useEffect(() => {
    if (!given) void load()
  }, [given, load])
  useOnReturn(load)
  // A login discards the responses to earlier requests.
  useOnChange('customer', () => (given || stored ? undefined : load()))
  return { event: isLoaded ? stored : (given ?? stored), isLoading, hasFailed, load }
}
