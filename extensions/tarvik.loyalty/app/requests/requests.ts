import { PREFETCH_ENABLED, prefetchCustomerRelationship } from '@app/client/prefetch'
import { create, type Dispatch, find, type LoadSuccess, type ResourceCall, update } from '@app/resources'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import {
  ACTIVATED_PROMO_BOUNTIES_SCHEMA,
  ACTIVITY_FEED_SCHEMA,
  CLIENT_BOUNTY_SCHEMA,
  CUSTOMER_RELATIONSHIP_SCHEMA,
  FAVOURITE_REWARDS,
  FETCHED_PROMO_BOUNTIES_SCHEMA,
  FILTERED_BOUNTIES_SCHEMA,
  FILTERED_CONTESTS_SCHEMA,
  POINT_POOL_RELATIONSHIP_SCHEMA,
  SEND_POINTS_SCHEMA,
  SHOP_BOUNTIES_SCHEMA,
  SHOP_CUSTOMER_RELATIONSHIP_SCHEMA,
} from '../names'
import { dispatchWithPrefetch } from '../prefetch'
import type { Id } from '../records'

type Query = Record<string, unknown>
type Load = (dispatch: Dispatch) => Promise<LoadSuccess>

const load =
  (call: ResourceCall): Load =>
  dispatch =>
    dispatch(call)

/** Starts a load that nobody waits for; its state lies in the store. */
const start = (call: ResourceCall) => (dispatch: Dispatch) => {
  dispatch(call).catch(error => console.log('A load failed', call.meta.schema, error?.status ?? ''))
}

const typed = (schema: string, query: Query = {}) => ({ query: { type: schema, ...query } })
const filtered = (schema: string, query: Query) => ({
  query: { ordering: '', filter: '{}', ...query, ignore_bounty_type: true, type: schema },
})

/** Only the start takes the answer to the request that was sent before the app had loaded. */
export const fetchCustomerRelationship = (usePrefetch = false) =>
  usePrefetch && PREFETCH_ENABLED
    ? dispatchWithPrefetch(prefetchCustomerRelationship, CUSTOMER_RELATIONSHIP_SCHEMA)
    : load(find(CUSTOMER_RELATIONSHIP_SCHEMA))

export const fetchBounties = () => load(find(CLIENT_BOUNTY_SCHEMA))
export const fetchFilteredBounties = (query: Query = {}) =>
  load(find(FILTERED_BOUNTIES_SCHEMA, '', filtered(FILTERED_BOUNTIES_SCHEMA, query)))
export const fetchFilteredContests = (query: Query = {}) =>
  load(find(FILTERED_CONTESTS_SCHEMA, '', filtered(FILTERED_CONTESTS_SCHEMA, query)))

export const updateFilteredBounties = (bountyId: Id, changes: object = {}) =>
  load(
    update(
      FILTERED_BOUNTIES_SCHEMA,
      { ...changes, id: bountyId, type: FILTERED_BOUNTIES_SCHEMA },
      { bountyId, query: { ignore_bounty_type: true, type: FILTERED_BOUNTIES_SCHEMA } },
    ),
  )

const shopBounties = (shopId: Id) => find(SHOP_BOUNTIES_SCHEMA, '', { query: { shop_id: shopId } })
const shopRelationships = () => find(SHOP_CUSTOMER_RELATIONSHIP_SCHEMA, 'popularItems')

export const fetchShopBounties = (shopId: Id) => start(shopBounties(shopId))

/** Only filters that look at the customer's standing with a shop need it. */
export const fetchShopCustomerRelationships = () => (dispatch: Dispatch, getState: () => any) => {
  const isNeeded = getAllShortcuts(getState()).some(({ settings }) =>
    JSON.stringify(settings?.filterDefinition ?? '').includes('subclient_relationship'),
  )
  if (isNeeded) start(shopRelationships())(dispatch)
}

export const fetchActivityFeed = (query: Query = {}, tag = '') =>
  load(find(ACTIVITY_FEED_SCHEMA, tag, typed(ACTIVITY_FEED_SCHEMA, query)))
export const fetchPurchasesFromActivityFeed = (query: Query = {}) =>
  fetchActivityFeed({ activity_code: 'PURCHASE', ...query }, 'filteredActivities')
export const fetchFavouriteRewards = () => load(find(FAVOURITE_REWARDS, '', typed(FAVOURITE_REWARDS)))
export const fetchPointPoolRelationships = () =>
  load(find(POINT_POOL_RELATIONSHIP_SCHEMA, '', typed(POINT_POOL_RELATIONSHIP_SCHEMA)))
export const fetchActivatedPromoBounties = () => start(find(ACTIVATED_PROMO_BOUNTIES_SCHEMA))
export const fetchFetchedPromoBounties = () => start(find(FETCHED_PROMO_BOUNTIES_SCHEMA))

const SEND_POINTS = 'SEND_POINTS'
export const fetchSendPointsList = () =>
  load(find(SEND_POINTS_SCHEMA, '', { query: { transfer_type: SEND_POINTS, type: SEND_POINTS_SCHEMA } }))
export const createSendPointsLink = (points: number) =>
  create(SEND_POINTS_SCHEMA, { points, transfer_type: SEND_POINTS }, typed(SEND_POINTS_SCHEMA))

export { shopBounties, shopRelationships }
