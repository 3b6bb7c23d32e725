import type { ResourceList } from '@app/resources'
import { useEffect, useRef } from 'react'
import type { Event } from '../state'

/** A map with more pins would be slow. */
const MOST_EVENTS = 500

/**
 * Loads the remaining pages of a list, and returns its events once the last page has arrived or couldn't be loaded. While the list
 * reloads, returns the previous events.
 */
export function useAllEvents({ items, status, next }: ResourceList<Event>): Event[] | undefined {
  const { isBusy, isError, hasMore } = status
  const allEvents = useRef<Event[]>(undefined)
  const countAtLastRequest = useRef(0)
  if (!hasMore || isError) countAtLastRequest.current = 0
  // Stops if a page has brought nothing new, because some servers link to further pages without end.
  const mustLoad = hasMore && !isError && items.length < MOST_EVENTS && items.length !== countAtLastRequest.current
  useEffect(() => {
    if (!mustLoad || isBusy) return
    countAtLastRequest.current = items.length
    void next()
  }, [mustLoad, isBusy, items.length, next])
  if (!mustLoad && !isBusy) allEvents.current = items
  return allEvents.current
}
