import type { ResourceList } from '@app/resources'
import { useEffect, useRef } from 'react'
import type { Event } from '../state'

/** Limits the number of pins, and the requests to a server that always names a next page. */
const MOST_PAGES = 25

/**
 * Loads the remaining pages of a list, and returns its events once the last page has arrived or couldn't be loaded. While the list
 * reloads, returns the previous events.
 */
export function useAllEvents({ items, status, next }: ResourceList<Event>): Event[] | undefined {
  const { isBusy, isError, hasMore } = status
  const allEvents = useRef<Event[]>(undefined)
  const pages = useRef(1)
  if (!hasMore || isError) pages.current = 1
  const mustLoad = hasMore && !isError && pages.current < MOST_PAGES
  useEffect(() => {
    if (!mustLoad || isBusy) return
    pages.current++
    void next()
  })
  if (!mustLoad && !isBusy) allEvents.current = items
  return allEvents.current
}
