import type { Id, ResourceCall, State, Thunk } from '../types'
import { statusOf } from './status'

/**
 * For a wish that adds to a list, called before it is sent. When its answer is lost, what this gives loads the list and has the
 * records that are new in it. A list that was never loaded tells nothing: every old record would look new.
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
