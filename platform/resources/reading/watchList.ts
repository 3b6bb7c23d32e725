import type { Id, ResourceCall, State, Thunk } from '../types'
import { statusOf } from './status'

/**
 * Dispatch this before a request that adds to a list. The returned function reloads the list and returns the new records, or none
 * if the list wasn't loaded before.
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
