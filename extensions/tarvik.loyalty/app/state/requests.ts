import {
  create,
  type Dispatch,
  find,
  kindOf,
  loaded,
  type OneRecord,
  type ResourceCall,
  readFailure,
  update,
} from '@app/resources'
import {
  ACTIVATED_PROMO_BOUNTIES_SCHEMA,
  ACTIVITY_FEED_SCHEMA,
  CLIENT_BOUNTY_SCHEMA,
  FAVOURITE_REWARDS,
  FETCHED_PROMO_BOUNTIES_SCHEMA,
  FILTERED_BOUNTIES_SCHEMA,
  FILTERED_CONTESTS_SCHEMA,
  POINT_POOL_RELATIONSHIP_SCHEMA,
  SEND_POINTS_SCHEMA,
  SHOP_BOUNTIES_SCHEMA,
} from '../names'
import type { Bounty, Id, PointsTransfer } from '../records'

type Query = Record<string, unknown>
const load =
  <Answer>(call: ResourceCall<Answer>) =>
  (dispatch: Dispatch) =>
    dispatch(call)

/** Starts a request without waiting for it. Its load status is in the store. */
const start = (call: ResourceCall) => (dispatch: Dispatch) => {
  dispatch(call).catch(error => console.log('Data could not be loaded:', call.meta.schema, kindOf(error)))
}

const typed = (schema: string, query: Query = {}) => ({ query: { type: schema, ...query } })
const filtered = (schema: string, query: Query) => ({
  query: { ordering: '', filter: '{}', ...query, ignore_bounty_type: true, type: schema },
})

export const fetchBounties = () => load(find(CLIENT_BOUNTY_SCHEMA))
export const fetchFilteredBounties = (query: Query = {}) =>
  load(find(FILTERED_BOUNTIES_SCHEMA, '', filtered(FILTERED_BOUNTIES_SCHEMA, query)))
export const fetchFilteredContests = (query: Query = {}) =>
  load(find(FILTERED_CONTESTS_SCHEMA, '', filtered(FILTERED_CONTESTS_SCHEMA, query)))

export const updateFilteredBounties = (bountyId: Id, changes: object = {}) =>
  load(
    update<OneRecord<Bounty>>(
      FILTERED_BOUNTIES_SCHEMA,
      { ...changes, id: bountyId, type: FILTERED_BOUNTIES_SCHEMA },
      { bountyId, query: { ignore_bounty_type: true, type: FILTERED_BOUNTIES_SCHEMA } },
    ),
  )

export const shopBounties = (shopId: Id) => find(SHOP_BOUNTIES_SCHEMA, '', { query: { shop_id: shopId } })

export const fetchShopBounties = (shopId: Id) => start(shopBounties(shopId))

/** Loads the customer's history. Some servers respond with "not found" until the customer has one. */
export const fetchActivityFeed =
  (query: Query = {}, tag = '') =>
  async (dispatch: Dispatch): Promise<void> => {
    const params = typed(ACTIVITY_FEED_SCHEMA, query)
    try {
      await dispatch(find(ACTIVITY_FEED_SCHEMA, tag, params))
    } catch (error) {
      if (readFailure(error).status !== 404) throw error
      dispatch(loaded(ACTIVITY_FEED_SCHEMA, { data: [] }, tag, params))
    }
  }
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
  create<OneRecord<PointsTransfer>>(SEND_POINTS_SCHEMA, { points, transfer_type: SEND_POINTS }, typed(SEND_POINTS_SCHEMA))
