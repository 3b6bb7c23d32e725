import { type Dispatch, isLoadSuccess, kindOf } from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { safeStorage } from 'brivola.persist/app/safeStorage'
import type { Middleware } from 'redux'
import { CLIENT_BOUNTY_SCHEMA } from '../../names'

/** The code for it comes only when there is one: hardly any start needs it. */
async function deliverUnheard(dispatch: Dispatch) {
  const keys = await safeStorage.getAllKeys()
  if (keys.some(key => key.startsWith('redeeming:'))) await dispatch((await import('../detailScreens')).deliverUnheard)
}

/** Whenever rewards or points have been loaded, they may tell what became of a redemption without answer. */
export const watchRewards: Middleware =
  ({ dispatch }) =>
  next =>
  action => {
    const result = next(action)
    if (isLoadSuccess(action, CLIENT_BOUNTY_SCHEMA) || isLoadSuccess(action, CUSTOMER_RELATIONSHIP_SCHEMA)) {
      deliverUnheard(dispatch).catch(error => console.log('Redemptions could not be looked at', kindOf(error)))
    }
    return result
  }
