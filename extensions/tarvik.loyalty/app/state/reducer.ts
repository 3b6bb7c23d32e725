import {
  ALL_KEYS,
  type Answer,
  answer,
  collection,
  keyed,
  type LoadSuccess,
  type Meta,
  type PartReducer,
  storage,
} from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA, SHOP_CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { combineReducers } from 'redux'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'
import { forceStateRehydration } from 'tarvik.vrelmont/app/state/reducerParts'
import {
  ACTIVATED_PROMO_BOUNTIES_SCHEMA,
  ACTIVITY_FEED_SCHEMA,
  CLIENT_BOUNTY_SCHEMA,
  ext,
  FAVOURITE_REWARDS,
  FETCHED_PROMO_BOUNTIES_SCHEMA,
  FILTERED_BOUNTIES_SCHEMA,
  FILTERED_CONTESTS_SCHEMA,
  POINT_POOL_RELATIONSHIP_SCHEMA,
  SEND_POINTS_SCHEMA,
  SHOP_BOUNTIES_SCHEMA,
} from '../names'
import type { BountyLists, Id } from '../records'

export const SET_ALL_BOUNTIES = ext('SET_ALL_BOUNTIES')
export const ADD_PREFERRED_SHOP = ext('ADD_PREFERRED_SHOP')
export const SHOW_QR_CODE_ANIMATION = ext('SHOW_QR_CODE_ANIMATION')

export interface PreferredShop {
  id: Id
  value?: Id
  [field: string]: unknown
}

export const setAllBounties = (bounties: BountyLists) => ({ type: SET_ALL_BOUNTIES, bounties })
/** Stores the shop that a customer has chosen, so that it is at the top of the list when they next redeem a reward. */
export const addPreferredShop = (shop: PreferredShop, user: UserProfile) => ({ type: ADD_PREFERRED_SHOP, shop, user })
export const setQrCodeAnimationShowCount = () => ({ type: SHOW_QR_CODE_ANIMATION })

/** Returns the key under which a filtered or sorted list is stored. */
export const assembleFilterKey = (filter: unknown = '', ordering: unknown = ''): string =>
  generateFilterKey(filter) + (typeof ordering === 'string' && ordering ? `__sort_${ordering}` : '')

/**
 * Returns the key of the stored list that an action changes. Without a filter or sort order, the action changes all lists of the
 * schema.
 */
export const createKeyManager =
  (schema: string) =>
  ({ meta }: { meta: Meta }) => {
    const query = meta.params?.query ?? {}
    if (meta.schema !== schema || !('filter' in query || 'ordering' in query)) return ALL_KEYS
    return assembleFilterKey(query.filter, query.ordering)
  }

const kept = { expirationTime: 900 }
const personal = { isPersonal: true }

const loadedBounties = answer(CLIENT_BOUNTY_SCHEMA, kept)

/** Stores the lists of rewards. `setAllBounties` replaces them without changing their load status. */
const bounties = (state: Answer | undefined, action: ReturnType<typeof setAllBounties> | LoadSuccess): Answer =>
  state && action.type === SET_ALL_BOUNTIES ? { ...action.bounties, $load: state.$load } : loadedBounties(state, action)

const idOf = (shop: PreferredShop): Id => shop.value || shop.id

function userPreferredShops(state: Record<string, PreferredShop[]> = {}, action: ReturnType<typeof addPreferredShop>) {
  if (action.type !== ADD_PREFERRED_SHOP || action.user?.id === undefined) return state
  const { shop, user } = action
  const others = (state[user.id] ?? []).filter(entry => String(idOf(entry)) !== String(shop.id))
  return { ...state, [user.id]: [shop, ...others] }
}

const qrCodeAnimationShowCount = (state = { count: 0 }, { type }: ReturnType<typeof setQrCodeAnimationShowCount>) =>
  type === SHOW_QR_CODE_ANIMATION ? { count: state.count + 1 } : state

const restored = <State>(key: string, reducer: PartReducer<State>) => forceStateRehydration([ext(), key], reducer)

const shopOf = ({ meta }: { meta: Meta }): Id =>
  meta.schema === SHOP_BOUNTIES_SCHEMA ? ((meta.params.query?.shop_id as Id) ?? '') : ''

export const reducer = combineReducers({
  customerRelationship: restored('customerRelationship', answer(CUSTOMER_RELATIONSHIP_SCHEMA)),
  bounties,
  fetchedPromoBounties: answer(FETCHED_PROMO_BOUNTIES_SCHEMA, personal),
  activatedPromoBounties: answer(ACTIVATED_PROMO_BOUNTIES_SCHEMA, personal),
  activities: storage(ACTIVITY_FEED_SCHEMA),
  allActivities: collection(ACTIVITY_FEED_SCHEMA, '', { ...kept, ...personal }),
  filteredActivitiesCollection: keyed(createKeyManager(ACTIVITY_FEED_SCHEMA), () =>
    collection(ACTIVITY_FEED_SCHEMA, 'filteredActivities', { ...kept, ...personal }),
  ),
  filteredBounties: storage(FILTERED_BOUNTIES_SCHEMA),
  filteredBountiesCollection: keyed(createKeyManager(FILTERED_BOUNTIES_SCHEMA), () =>
    collection(FILTERED_BOUNTIES_SCHEMA, '', kept),
  ),
  filteredContests: storage(FILTERED_CONTESTS_SCHEMA),
  filteredContestsCollection: keyed(createKeyManager(FILTERED_CONTESTS_SCHEMA), () =>
    collection(FILTERED_CONTESTS_SCHEMA, '', kept),
  ),
  shopBounties: storage(SHOP_BOUNTIES_SCHEMA),
  shopBountiesCollection: keyed(shopOf, () => collection(SHOP_BOUNTIES_SCHEMA, '', kept)),
  favouriteRewards: storage(FAVOURITE_REWARDS),
  favouriteRewardsCollection: collection(FAVOURITE_REWARDS, '', { ...kept, ...personal }),
  shopCustomerRelationships: storage(SHOP_CUSTOMER_RELATIONSHIP_SCHEMA),
  shopCustomerRelationshipsCollection: collection(SHOP_CUSTOMER_RELATIONSHIP_SCHEMA, 'popularItems', personal),
  pointPoolRelationships: storage(POINT_POOL_RELATIONSHIP_SCHEMA),
  pointPoolRelationshipsCollection: collection(POINT_POOL_RELATIONSHIP_SCHEMA, '', personal),
  sendPointsItems: storage(SEND_POINTS_SCHEMA),
  sendPointsCollection: collection(SEND_POINTS_SCHEMA, '', personal),
  userPreferredShops: restored('userPreferredShops', userPreferredShops),
  qrCodeAnimationShowCount: restored('qrCodeAnimationShowCount', qrCodeAnimationShowCount),
})
