import type { Dispatch, State } from '@app/resources'
import type { Bounty } from '../records'
import { setAllBounties } from './reducer'
import { getBounties } from './selectors'

/** Changes the loaded rewards right away, for example after a redemption, because reloading takes longer and may fail. */
export const changeBounties =
  (change: (bounty: Bounty) => Bounty) =>
  (dispatch: Dispatch, getState: () => State): void => {
    // Entries can be `null`, because some servers send that.
    const changeList = (list: Bounty[]) => list.map(bounty => bounty && change(bounty))
    const lists = Object.entries(getBounties(getState()))
    dispatch(
      setAllBounties(Object.fromEntries(lists.map(([name, list]) => [name, Array.isArray(list) ? changeList(list) : list]))),
    )
  }
