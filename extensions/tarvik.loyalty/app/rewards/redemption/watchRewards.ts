import { type Dispatch, isLoadSuccess, kindOf } from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { safeStorage } from 'brivola.persist/app/safeStorage'
import type { Middleware } from 'redux'
import { CLIENT_BOUNTY_SCHEMA } from '../../names'

/** Checks redemptions whose response was lost. Imports the module for that only if redemptions or vouchers are stored. */
async function settle(dispatch: Dispatch) {
  const keys = await safeStorage.getAllKeys()
  if (keys.some(key => key.startsWith('redeeming:'))) await dispatch((await import('../detailScreens')).settleLostRedemptions)
}

/** Each time rewards or points are loaded, checks whether redemptions with a lost response have succeeded. */
export const watchRewards: Middleware =
  ({ dispatch }) =>
  next =>
  action => {
    const result = next(action)
    if (isLoadSuccess(action, CLIENT_BOUNTY_SCHEMA) || isLoadSuccess(action, CUSTOMER_RELATIONSHIP_SCHEMA)) {
      settle(dispatch).catch(error => console.log('Redemptions with a lost response could not be checked', kindOf(error)))
    }
    return result
  }
