import type { Id, ResourceCall, State, Thunk } from '../types'
import { statusOf } from './status'

/**
 * Dispatch this before a request that adds to a list. Returns a function that reloads the list and returns the new records, even
 * if the response to the request was lost. If the list wasn't loaded before, returns none, because every record would look new.
 */
export const watchList =
  <Item extends { id: Id }>(read: (state: State) => Item[], load: () => ResourceCall): Thunk<() => Promise<Item[]>> =>
  (dispatch, getState) => {
    const before = read(getState())
    const isKnown = statusOf(before).changedAt !== null
    return async () => {
      const isLoaded = await dispatch(load()).then(
        () => isKnown,
        () => false,
      )
      return isLoaded ? read(getState()).filter(({ id }) => !before.some(one => one.id === id)) : []
    }
  }
