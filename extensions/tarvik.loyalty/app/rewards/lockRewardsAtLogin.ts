import { type Dispatch, hasType } from '@app/resources'
import { LOGIN } from 'brivola.application/app/customer/events'
import type { Middleware } from 'redux'
import { changeBounties } from '../state/changeBounties'

const lock = changeBounties(bounty => ({ ...bounty, is_redeemable: false, is_activateable: false }))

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
