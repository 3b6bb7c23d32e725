import { getExtension } from '@app/framework'
import { changed, type Dispatch, find, kindOf, type ResourceCall, type State, type Thunk } from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { shopRelationships } from 'tarvik.auth/app/state/requests'
import { CLIENT_BOUNTY_SCHEMA } from '../names'
import type { EventAnswer, Id } from '../records'
import { fetchFilteredBounties, shopBounties } from './requests'
import { getFilteredBountiesSource } from './selectors'

interface Challenges {
  fetchChallenges?(): ResourceCall | Thunk
}

/** Loads anew what changes with the customer's points. Rejects as soon as one of the loads fails. */
export const performReload =
  (withShopData = false, shopId?: Id, response?: EventAnswer) =>
  async (dispatch: Dispatch): Promise<void> => {
    const fetchChallenges = response?.achievements?.length
      ? getExtension<Challenges>('tarvik.challenges')?.fetchChallenges
      : undefined
    const loads: unknown[] = [dispatch(find(CLIENT_BOUNTY_SCHEMA)), dispatch(find(CUSTOMER_RELATIONSHIP_SCHEMA))]
    if (fetchChallenges) loads.push(dispatch(fetchChallenges()))
    if (withShopData) loads.push(dispatch(shopRelationships()))
    if (withShopData && shopId !== undefined && shopId !== null) loads.push(dispatch(shopBounties(shopId)))
    await Promise.all(loads)
  }

/**
 * The points have changed, or may have: everything that shows them follows. Call it after each redemption, coupon, scan or
 * gift, and after every request for one that stayed without answer. Nobody waits for it, and it never fails.
 */
export const reloadUnwaited =
  (...options: Parameters<typeof performReload>) =>
  (dispatch: Dispatch, getState: () => State): void => {
    const unwaited = (load: Promise<unknown>) =>
      load.catch(error => console.log('The points could not be loaded anew', kindOf(error)))
    unwaited(dispatch(performReload(...options)))
    // Lists with filters are kept apart from the plain one; most clients have none.
    if (Object.keys(getFilteredBountiesSource(getState()) ?? {}).length) unwaited(dispatch(fetchFilteredBounties()))
    dispatch(changed('points'))
  }
