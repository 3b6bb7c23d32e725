import { type Dispatch, entry, find, readList, type State, storage } from '@app/resources'
import { filteredCollection } from 'brivola.cms/app/state'
import { combineReducers } from 'redux'
import { EVENTS_SCHEME, EVENTS_TAG } from './names'

export interface Event {
  id: string
  name?: string
  startTime?: string
  endTime?: string
  image?: { url?: string }
  /** Contains HTML. */
  description?: string
  rsvpLink?: string
  location?: { latitude?: string | number; longitude?: string | number; formattedAddress?: string }
}

export const reducer = combineReducers({
  events: storage(EVENTS_SCHEME),
  [EVENTS_TAG]: filteredCollection(EVENTS_SCHEME),
})

/** Returns all lists of events, by group and filter. */
export const getLatestEvents = (state: State): ReturnType<typeof reducer>[typeof EVENTS_TAG] => state['tarvik.events'][EVENTS_TAG]

export const getEventsByKey = (state: State, key = 'filter_none'): Event[] =>
  readList<Event>(entry(getLatestEvents(state), key), state)

export const fetchEvents =
  (query: Record<string, unknown> = {}, tag = '') =>
  (dispatch: Dispatch) =>
    dispatch(find(EVENTS_SCHEME, tag, { query: { ...query, type: EVENTS_SCHEME } }))
