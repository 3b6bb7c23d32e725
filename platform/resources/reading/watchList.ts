import type { Id, ResourceCall, State, Thunk } from '../types'
import { statusOf } from './status'

/**
 * Finds out which records a request has added to a list, even if the request has failed because the connection was lost. Dispatch
 * this before the request. It returns a function that reloads the list and returns the new records. If the list wasn't loaded
 * before, that function returns none, because every record would look new.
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
