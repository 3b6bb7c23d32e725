import { refuse } from '../../server/refusals'
import type { World } from '../../server/world'
import type { Account } from '../accounts/types'
import { places } from '../places/places'
import { poolPoints, shopPoints } from '../points/movePoints'
import { pointPools } from '../points/pointPools'
import type { Reward, RewardHistory } from './rewards'
import { contests, rewardHistory, rewards } from './rewards'

export function findReward(world: World, id: unknown) {
  const reward = rewards.of(world).find(one => String(one.id) === String(id))
  if (!reward) throw refuse(404, 'BOUNTY_NOT_FOUND')
  return reward
}

/** Returns rewards or contests with the customer's own data. */
export const rewardsOf = (world: World, account: Account | undefined, list: Reward[] = rewards.of(world)) =>
  list.map(reward => rewardOf(world, account, reward))

export const allRewardsOf = (world: World, account?: Account) => ({
  in_shop: rewardsOf(world, account),
  contest: rewardsOf(world, account, contests.of(world)),
})

export function rewardOf(world: World, account: Account | undefined, reward: Reward) {
  const history = (account && rewardHistory.of(world, account)[reward.id]) ?? {}
  const points = account ? pointsFor(world, reward, account) : 0
  return {
    ...described(world, reward),
    ...(reward.contest ? contestState(reward, history, Boolean(account), points) : {}),
    ...redemptionState(reward, history, account, points),
    cr_points: points,
    redeem_count: history.redeemed ?? 0,
    time_range_redeem_count: history.redeemed ?? 0,
    is_activated: history.activated ?? false,
    is_deactivatable: reward.activation === 'deactivatable',
  }
}

/** Returns the points that the customer can spend on a reward. Some rewards cost points of a shop or a point pool. */
function pointsFor(world: World, { shop, pool }: Reward, account: Account): number {
  if (shop) return shopPoints.of(world, account)[shop] ?? 0
  return pool ? (poolPoints.of(world, account)[pool] ?? 0) : account.relationship.points
}

/** Returns how many points or stamps the reward takes. If `consume_points` is false, customers keep those they need for it. */
export const priceOf = ({ consume_points = true, needed_points }: Reward) => (consume_points ? needed_points : 0)

/** Returns the reason why the reward can't be redeemed now, or undefined if it can. */
export function obstacle(reward: Reward, history: RewardHistory, account: Account, points: number, quantity = 1) {
  const redeemed = history.redeemed ?? 0
  const isUsedUp =
    (reward.single_use && redeemed > 0) ||
    (reward.throttle && redeemed + quantity > reward.throttle.redeem_limit) ||
    (reward.availability !== undefined && reward.availability < quantity)
  if (isUsedUp) return 'LIMIT_REACHED'
  const holdsStatus = !reward.required_status || account.relationship.status.some(({ id }) => id === reward.required_status?.id)
  const freeUsages = reward.free_usages?.reduce((sum, usage) => sum + usage.count, 0) ?? 0
  const canPay = points >= reward.needed_points * quantity || freeUsages >= quantity
  return holdsStatus && canPay && isRunning(reward) ? undefined : 'BOUNTY_NOT_REDEEMABLE'
}

export const isRunning = ({ valid_from, valid_until }: Reward) =>
  (!valid_from || Date.parse(valid_from) <= Date.now()) && (!valid_until || Date.parse(valid_until) > Date.now())

function redemptionState(reward: Reward, history: RewardHistory, account: Account | undefined, points: number) {
  // The app only shows visitors the price of rewards that count as redeemable. To redeem one, they have to sign in.
  if (!account) return { is_redeemable: !reward.contest && isRunning(reward), is_activateable: false }
  const isFree = !reward.contest && !obstacle(reward, history, account, points)
  return {
    is_redeemable: isFree && !reward.activation,
    is_activateable: isFree && Boolean(reward.activation) && !history.activated,
  }
}

function contestState(reward: Reward, history: RewardHistory, signedIn: boolean, points: number) {
  const participates = history.participates ?? false
  return {
    is_expired: !isRunning(reward),
    is_participating: participates,
    can_participate: signedIn && !participates && isRunning(reward) && points >= reward.needed_points,
    cr_rank: history.rank ?? 0,
  }
}

const withoutStatus = { is_expired: false, is_participating: false, can_participate: false, cr_rank: 0 }

/** Returns the part of a reward that is the same for all customers. */
function described(world: World, reward: Reward) {
  const {
    picture,
    shop: shopId,
    pool: poolId = '1',
    variation_groups,
    free_usages,
    required_status,
    contest,
    activation: _,
    ...rest
  } = reward
  const shop = shopId && places.of(world).find(({ id }) => id === shopId)
  // The pool may be missing if a client has removed the sample stamp card.
  const pool = pointPools.of(world).find(({ id }) => id === poolId)
  const availability = reward.availability ?? -1
  return {
    require_shop_when_redeemed: false,
    show_progress_bar: reward.needed_points > 0,
    single_use: false,
    throttle: {},
    show_confirmation_dialog: 'always',
    bounty_activate_alert_header: '',
    bounty_activate_alert_text: '',
    bounty_redeem_alert_header: '',
    bounty_redeem_alert_text: '',
    redeem_description: '',
    redeem_success_alert_text: '',
    shipping: false,
    instant: false,
    app_form: null,
    consume_points: reward.needed_points > 0,
    condition_id: String(9_000_000 + reward.id),
    valid_from: null,
    valid_until: null,
    promo_redeem_types: [],
    promo_info_text: '',
    ranks: 0,
    ...withoutStatus,
    ...rest,
    image: picture,
    pictures: [
      { type: 'preview', image: picture },
      { type: 'detail', image: picture },
    ],
    shop: shop ? { id: shop.id, name: shop.name, address: shop.address } : null,
    point_pool: pool ? { id: pool.id, type: pool.type, name: pool.name } : null,
    limited: availability >= 0,
    amount: availability >= 0 ? (reward.amount ?? availability) : null,
    availability,
    required_status: required_status ? { name: required_status.name } : null,
    variations: variation_groups ? { variation_groups } : {},
    is_free_reward_usage_enabled: Boolean(free_usages),
    contest: Boolean(contest),
    point_contest: contest === 'points',
    highscore_contest: contest === 'highscore',
    manual_claim: contest === 'points' || contest === 'free',
    show_ranking: contest === 'highscore',
  }
}
