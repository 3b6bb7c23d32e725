import type { Prefetch } from '@app/client/prefetch'
import { PREFETCH_ENABLED, prefetchCustomerRelationship } from '@app/client/prefetch'
import {
  create,
  type Dispatch,
  find,
  kindOf,
  type LoadSuccess,
  loaded,
  loadFailed,
  type ResourceCall,
  type State,
  update,
} from '@app/resources'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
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
import type { Id } from '../records'

type Query = Record<string, unknown>
type Load = (dispatch: Dispatch) => Promise<LoadSuccess>

const load =
  (call: ResourceCall): Load =>
  dispatch =>
    dispatch(call)

/** Starts a load that nobody waits for; its state lies in the store. */
const start = (call: ResourceCall) => (dispatch: Dispatch) => {
  dispatch(call).catch(error => console.log('A load failed', call.meta.schema, kindOf(error)))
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
export const fetchShopCustomerRelationships = () => (dispatch: Dispatch, getState: () => State) => {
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

/** A record in the form in which the server would send it as a single resource. */
const wrapped = (schema: string, answer: any) => ({ data: { type: schema, id: answer.id ?? 0, attributes: answer } })

/** A single record has an id. Without one, something between app and server has answered in its place. */
const isReadable = (answer: any, tag: string) =>
  typeof answer === 'object' && answer !== null && (!tag || answer.id !== undefined)

/** Takes the answer to a request that was sent while the app was still loading, as if it had been asked for now. */
export const dispatchWithPrefetch =
  (prefetch: Prefetch, schema: string, tag = '', isJsonApi = false) =>
  async (dispatch: Dispatch, getState: () => State): Promise<LoadSuccess> => {
    const answer = await prefetch
    if (!answer?.preFetchError && isReadable(answer, tag))
      return dispatch(loaded(schema, isJsonApi ? wrapped(schema, answer) : answer, tag))
    const { status, response } = answer?.preFetchError ?? {}
    console.log('failed to dispatch prefetch', schema, status ?? '')
    // Offline, what the last run has stored stays as good as it was.
    if (getIsInternetAvailable(getState()) !== true) throw new Error('Internet not available')
    throw dispatch(loadFailed(schema, tag, { status, response }))
  }
