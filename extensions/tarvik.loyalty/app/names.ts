import { createExt } from '@app/framework'

/** Prefixes a local name with this extension's id. */
export const ext = createExt('tarvik.loyalty')

export const CLIENT_BOUNTY_SCHEMA = ext('bounties')
export const FETCHED_PROMO_BOUNTIES_SCHEMA = ext('fetchedPromoBounties')
export const ACTIVATED_PROMO_BOUNTIES_SCHEMA = ext('activatedPromoBounties')
export const REDEEM_COUPON_SCHEMA = ext('redeem-coupon')
export const ACTIVITY_FEED_SCHEMA = ext('activities')
export const FILTERED_BOUNTIES_SCHEMA = ext('filteredBounties')
export const FILTERED_CONTESTS_SCHEMA = ext('filteredContests')
export const SHOP_BOUNTIES_SCHEMA = ext('shopBounties')
export const FAVOURITE_REWARDS = ext('favouriteRewards')
export const POINT_POOL_RELATIONSHIP_SCHEMA = ext('pointPoolRelationships')
export const SEND_POINTS_SCHEMA = ext('sendPointsItems')

/** Keys for React Query's cache. Each can be followed by parameters. */
export const LOYALTY_QUERY_KEYS = {
  TOTAL_REWARDS: ext('totalRewards'),
  ACTIVITIES: ext('activities'),
  FREE_REWARD_USAGES: ext('freeRewardUsages'),
  POINT_POOL: ext('pointPool'),
  EXPIRING_POINTS: ext('expiringPoints'),
}
