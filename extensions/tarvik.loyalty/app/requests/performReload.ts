import { getExtension } from '@app/framework'
import { type Dispatch, find } from '@app/resources'
import { CLIENT_BOUNTY_SCHEMA, CUSTOMER_RELATIONSHIP_SCHEMA } from '../names'
import type { EventAnswer, Id } from '../records'
import { shopBounties, shopRelationships } from './requests'

interface Challenges {
  fetchChallenges?(): any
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

/** For callers that go on without the result; what they show follows the store. */
export const reloadUnwaited =
  (...options: Parameters<typeof performReload>) =>
  (dispatch: Dispatch): void => {
    dispatch(performReload(...options)).catch(error => console.log('The points could not be loaded anew', error?.status ?? ''))
  }
