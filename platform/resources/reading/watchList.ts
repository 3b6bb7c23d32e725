import type { Id, ResourceCall, State, Thunk } from '../types'
import { statusOf } from './status'

/**
 * Call it before a request that adds to a list. If the answer gets lost, the function that it gives loads the list and finds the
 * records that are new in it; none when the list was never loaded before, as every old record would look new.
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
