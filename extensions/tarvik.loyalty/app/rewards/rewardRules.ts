import { isSameId } from '@app/resources'
import { type Bounty, type BountyLists, type Id, PointPoolType } from '../records'

// Rules for rewards and contests, and for the customer's progress towards them. All lists, cards and screens use them.

const PROMO_CODE = 3
const INSTANT = 5
const REDEEMED_BY_SERVER = 7

export const isPromoCode = ({ reward_type }: Bounty): boolean => reward_type === PROMO_CODE
export const isInstant = ({ reward_type }: Bounty): boolean => reward_type === INSTANT
/** Returns whether the server redeems the reward by itself. Customers only activate or deactivate such rewards. */
export const isRedeemedByServer = (bounty?: Bounty): boolean => bounty?.reward_type === REDEEMED_BY_SERVER
export const isAlwaysActivatedReward = (bounty: Bounty): boolean =>
  isRedeemedByServer(bounty) && Boolean(bounty.is_activated) && !bounty.is_deactivatable

export const getPoolType = ({ point_pool }: Bounty) => point_pool?.type ?? PointPoolType.GENERIC
export const isStampCard = (bounty: Bounty): boolean => getPoolType(bounty) === PointPoolType.STAMP_CARD
/** Returns whether the reward costs the customer's general points. Others cost stamps, money, or the points of a single shop. */
export const costsGeneralPoints = (bounty: Bounty): boolean => !bounty.shop && getPoolType(bounty) === PointPoolType.GENERIC

export const getRewardPreviewImage = ({ pictures, image }: Bounty): string | undefined =>
  pictures?.find(picture => picture?.type === 'preview')?.image || image

/** Returns the customer's balance of the points that the reward costs: general points, a shop's points, or stamps. */
export const getCustomerRelationshipPoints = ({ cr_points: points }: Bounty): number =>
  typeof points === 'number' && !Number.isNaN(points) ? points : 0

/** Removes tiny errors from calculated points. For example, JavaScript's result for 3 * 2.2 is 6.6000000000000005. */
export const roundPoints = (points: number): number => Number(points.toFixed(6))

/** Returns whether the customer has paid for the reward by activating it. Redeeming it then costs nothing. */
export const isPaidByActivation = ({ is_activated, is_redeemable }: Partial<Bounty>): boolean =>
  Boolean(is_activated && is_redeemable)

/** Returns how many points the customer needs for the reward: none if they have already paid for it. */
export const getNeededPoints = (bounty: Bounty): number | undefined => (isPaidByActivation(bounty) ? 0 : bounty.needed_points)

export const hasEnoughPoints = (bounty: Bounty): boolean =>
  (getNeededPoints(bounty) ?? Number.NaN) <= getCustomerRelationshipPoints(bounty)

/**
 * Returns whether the customer pays the points that they need for the reward. If the server doesn't say so, assumes that they do.
 */
export const consumesPoints = ({ consume_points, needed_points }: Partial<Bounty>): boolean =>
  consume_points ?? Boolean(needed_points)

/** Returns how many points or stamps the customer pays. */
export const getPrice = (bounty: Partial<Bounty>, quantity = 1): number =>
  consumesPoints(bounty) && !isPaidByActivation(bounty) ? roundPoints((bounty.needed_points ?? 0) * quantity) : 0

/** Returns the customer's progress towards a reward or contest. At 1 or above, they have enough points. */
export function getProgress(bounty: Bounty, isSignedIn: boolean): number {
  const needed = getNeededPoints(bounty)
  if (!isSignedIn || typeof needed !== 'number') return 0
  return needed === 0 ? 1 : getCustomerRelationshipPoints(bounty) / needed
}

const MIN_PROGRESS = 0.0001

/** Returns the progress for the bar on a reward's card. Used on configured screens, and only for signed-in customers. */
export function getRewardProgress(bounty: Bounty): number {
  return getCustomerRelationshipPoints(bounty) || isPaidByActivation(bounty) ? getProgress(bounty, true) : MIN_PROGRESS
}

/**
 * Returns how many times the customer can still redeem the reward, if there is a limit for each customer. Returns undefined if
 * there is none, and a negative number if the customer has exceeded it.
 */
function leftInPeriod({ throttle, time_range_redeem_count: count }: Bounty): number | undefined {
  const limit = throttle?.redeem_limit
  return Number.isInteger(limit) && Number.isInteger(count) ? limit! - count! : undefined
}

/**
 * Returns how many times the customer may still redeem the reward, or -1 if there is no limit. Depends on the stock, and on the
 * limit for each customer.
 */
export function getAvailableQuantityForBounty(bounty: Bounty): number {
  const available = bounty.availability ?? -1
  const left = leftInPeriod(bounty) ?? available
  return available === -1 ? left : Math.min(available, left)
}

/**
 * Like `getAvailableQuantityForBounty`, but returns 0 if the customer has exceeded the limit. Quantity pickers read a negative
 * number as "no limit".
 */
export const getQuantityLeft = (bounty: Bounty): number =>
  leftInPeriod(bounty) === undefined ? getAvailableQuantityForBounty(bounty) : Math.max(0, getAvailableQuantityForBounty(bounty))

/** Returns whether customers may redeem more than one of the reward at once. */
export const allowsSeveral = (bounty: Bounty): boolean => !bounty.single_use && !isPaidByActivation(bounty)

/**
 * Returns whether the customer can redeem this quantity. For more than one, they need enough points for all of them, unless all are
 * free. `paidQuantity` says how many aren't.
 */
export const canTake = (bounty: Bounty, quantity: number, paidQuantity = quantity): boolean =>
  Boolean(bounty.is_redeemable) &&
  (quantity === 1 ||
    paidQuantity === 0 ||
    roundPoints((bounty.needed_points ?? 0) * quantity) <= getCustomerRelationshipPoints(bounty))

export const isRedeemable = ({ is_redeemable, is_activateable }: Bounty): boolean => Boolean(is_redeemable || is_activateable)

/** Returns whether the customer's rank is high enough to take part in the contest. Without a rank, some servers send 0. */
export const isAmongTheBest = ({ show_ranking, cr_rank, ranks }: Bounty): boolean =>
  Boolean(show_ranking && cr_rank) && typeof ranks === 'number' && cr_rank! <= ranks

/** Returns whether the customer can enter the contest now. If so, its page has a button for that. */
export const canEnter = ({ can_participate, manual_claim }: Bounty): boolean => Boolean(can_participate && manual_claim)

/** Returns the customer's status in a contest. If several apply, returns the first one. */
export function getContestStatus(contest: Bounty, isSignedIn: boolean) {
  if (!isSignedIn) return 'unknown'
  if (contest.is_participating) return 'participating'
  const rankOrNothing = contest.show_ranking && contest.cr_rank ? 'ranked' : 'unknown'
  // The list keeps contests that have ended until the winners are known.
  if (contest.is_expired) return rankOrNothing
  if (canEnter(contest)) return 'open'
  // The best take part without entering the contest.
  if (isAmongTheBest(contest)) return 'participating'
  return contest.point_contest ? 'collecting' : rankOrNothing
}

/**
 * Returns whether customers have to confirm before they activate or redeem a reward. If they have already activated it, redeeming
 * needs no confirmation.
 */
export function shouldShowConfirmationDialog(bounty: Partial<Bounty> | undefined, action: 'activate' | 'redeem'): boolean {
  if (!bounty || !Object.keys(bounty).length || (action === 'redeem' && bounty.is_activated)) return false
  const mode = bounty.show_confirmation_dialog || 'always'
  if (mode === 'points_consumed') return getPrice(bounty) > 0
  return mode === 'always'
}

export const isUsedUp = ({ single_use, redeem_count = 0 }: Bounty) => Boolean(single_use) && redeem_count > 0

export interface Situation {
  /** The customer has redeemed the reward in a shop, and their voucher is still valid. */
  hasActiveVoucher: boolean
  /** The client lets customers save rewards as favourites. */
  hasFavourites: boolean
  isFavourite: boolean
}

export type BountyAction = 'toggle' | 'voucher' | 'redeem' | 'activate' | 'save' | 'deselect'

/** Returns the one action that a reward offers at the moment, if any. "toggle" activates or deactivates the reward. */
export function chooseAction(
  bounty: Bounty,
  { hasActiveVoucher, hasFavourites, isFavourite }: Situation,
): BountyAction | undefined {
  if (isRedeemedByServer(bounty)) return 'toggle'
  if (hasActiveVoucher) return 'voucher'
  if (bounty.is_redeemable) return 'redeem'
  if (bounty.is_activateable) return 'activate'
  if (!hasFavourites) return undefined
  if (isFavourite) return 'deselect'
  // Customers save a reward that they want to collect points for. That makes no sense if it is free or can't be redeemed again.
  return bounty.needed_points === 0 || isUsedUp(bounty) ? undefined : 'save'
}

/** Finds a reward or contest by its id. Searches all lists. */
export const findReward = (lists: BountyLists, id?: Id): Bounty | undefined =>
  Object.values(lists)
    .flat()
    .find(bounty => isSameId(bounty?.id, id))
