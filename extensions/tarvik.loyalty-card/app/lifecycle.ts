import { type Dispatch, hasType, kindOf, type State } from '@app/resources'
import { USER_INITIALIZED } from 'brivola.application/app/customer/events'
import type { Middleware } from 'redux'
import { setLoyaltyCard } from 'tarvik.loyalty/app/cardPanel/loyaltyCard'
import { VrelmontCustomerCard } from './components'
import { fetchLoyaltyCard, registerResource, selectCardSettings } from './state'

export function appWillMount(): void {
  registerResource()
  setLoyaltyCard(VrelmontCustomerCard)
}

/** Loads the card whenever a customer signs in. */
const fetchOnUserAuthMiddleware: Middleware<object, State, Dispatch> =
  ({ dispatch, getState }) =>
  next =>
  action => {
    if (hasType(action, USER_INITIALIZED) && selectCardSettings(getState()).fetch_loyalty_customer_card === true) {
      dispatch(fetchLoyaltyCard()).catch(error => console.log('The card could not be loaded', kindOf(error)))
    }
    return next(action)
  }

export const middleware = [fetchOnUserAuthMiddleware]
