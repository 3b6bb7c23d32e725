import type { Id, ResourceCall, State, Thunk } from '../types'
import { statusOf } from './status'

/**
 * Finds records that a request has added, even if its answer was lost. Dispatch it before the request. The function it returns
 * reloads the list and returns the new records. Returns none if the list wasn't loaded before, as every record would look new.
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
