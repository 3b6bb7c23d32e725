import { type Dispatch, hasType, type Thunk } from '@app/resources'
import { LOGIN } from 'brivola.application/app/customer/events'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import type { Middleware } from 'redux'
import type { Bounty } from '../records'
import { changeBounties } from '../state/changeBounties'
import { costsGeneralPoints } from './rewardRules'

const lock: Thunk<void> = (dispatch, getState) => {
  const { points } = getCustomerRelationship(getState())
  // The login has just loaded the points. Without them, customers would read that they have none.
  const balance = (bounty: Bounty) => (costsGeneralPoints(bounty) ? { cr_points: points } : {})
  dispatch(changeBounties(bounty => ({ ...bounty, ...balance(bounty), is_redeemable: false, is_activateable: false })))
}

/**
 * After a login, nothing can be redeemed until the rewards have been loaded again. The old ones were meant for visitors, who only see
 * the price of rewards that are marked as redeemable. And with a visitor's `redeem_count`, a redemption whose response was lost would
 * seem to have succeeded.
 */
export const lockRewardsAtLogin: Middleware =
  ({ dispatch }: { dispatch: Dispatch }) =>
  next =>
  action => {
    const result = next(action)
    if (hasType(action, LOGIN)) dispatch(lock)
    return result
  }
