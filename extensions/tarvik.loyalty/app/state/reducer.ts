import { answer, collection, keyed, storage } from '@app/resources'
import { combineReducers, type Reducer } from 'redux'
import { forceStateRehydration } from 'tarvik.vrelmont/app/state/reducerParts'
import {
  ACTIVATED_PROMO_BOUNTIES_SCHEMA,
  ACTIVITY_FEED_SCHEMA,
  CLIENT_BOUNTY_SCHEMA,
  CUSTOMER_RELATIONSHIP_SCHEMA,
  ext,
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
import { ADD_PREFERRED_SHOP, type PreferredShop, SET_ALL_BOUNTIES, SHOW_QR_CODE_ANIMATION } from './actions'
import { createKeyManager } from './filterKeys'

const kept = { expirationTime: 900 }

const loadedBounties = answer(CLIENT_BOUNTY_SCHEMA)

/** An activation answers the whole lists: they count as loaded when the former ones were. */
const bounties: Reducer<any, any> = (state, action) =>
  action.type === SET_ALL_BOUNTIES ? { ...action.bounties, $load: state.$load } : loadedBounties(state, action)

const idOf = (shop: PreferredShop): Id => shop.value || shop.id

function userPreferredShops(state: Record<string, PreferredShop[]> = {}, { type, shop, user }: any) {
  if (type !== ADD_PREFERRED_SHOP || user?.id === undefined) return state
  const others = (state[user.id] ?? []).filter(entry => String(idOf(entry)) !== String(shop.id))
  return { ...state, [user.id]: [shop, ...others] }
}

const qrCodeAnimationShowCount = (state = { count: 0 }, { type }: any) =>
  type === SHOW_QR_CODE_ANIMATION ? { count: state.count + 1 } : state

const restored = <State>(key: string, reducer: Reducer<State, any>) => forceStateRehydration([ext(), key], reducer)

const shopOf = ({ meta }: any): Id => (meta.schema === SHOP_BOUNTIES_SCHEMA ? (meta.params?.query?.shop_id ?? '') : '')

export const reducer = combineReducers({
  customerRelationship: restored('customerRelationship', answer(CUSTOMER_RELATIONSHIP_SCHEMA)),
  bounties,
  fetchedPromoBounties: answer(FETCHED_PROMO_BOUNTIES_SCHEMA),
  activatedPromoBounties: answer(ACTIVATED_PROMO_BOUNTIES_SCHEMA),
  activities: storage(ACTIVITY_FEED_SCHEMA),
  allActivities: collection(ACTIVITY_FEED_SCHEMA, '', kept),
  filteredActivitiesCollection: collection(ACTIVITY_FEED_SCHEMA, 'filteredActivities', kept),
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
  favouriteRewardsCollection: collection(FAVOURITE_REWARDS, '', kept),
  shopCustomerRelationships: storage(SHOP_CUSTOMER_RELATIONSHIP_SCHEMA),
  shopCustomerRelationshipsCollection: collection(SHOP_CUSTOMER_RELATIONSHIP_SCHEMA, 'popularItems'),
  pointPoolRelationships: storage(POINT_POOL_RELATIONSHIP_SCHEMA),
  pointPoolRelationshipsCollection: collection(POINT_POOL_RELATIONSHIP_SCHEMA),
  sendPointsItems: storage(SEND_POINTS_SCHEMA),
  sendPointsCollection: collection(SEND_POINTS_SCHEMA),
  userPreferredShops: restored('userPreferredShops', userPreferredShops),
  qrCodeAnimationShowCount: restored('qrCodeAnimationShowCount', qrCodeAnimationShowCount),
})
