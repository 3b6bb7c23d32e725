import { type Bounty, type BountyLists, type Id, PointPoolType } from '../records'

// The rules for rewards and contests, and for the customer's progress. All lists, cards and screens use them.

const PROMO_CODE = 3
const INSTANT = 5
const API_REDEMPTION = 7

/** Links contain ids as strings, lists as numbers. */
export const isSameId = (a: Id | undefined, b: Id | undefined): boolean =>
  a !== undefined && b !== undefined && String(a) === String(b)

export const isPromoCode = ({ reward_type }: Bounty): boolean => reward_type === PROMO_CODE
export const isInstant = ({ reward_type }: Bounty): boolean => reward_type === INSTANT
/** The server redeems such a reward by itself. The customer only activates or deactivates it. */
export const isApiRedemption = (bounty?: Bounty): boolean => bounty?.reward_type === API_REDEMPTION
export const isAlwaysActivatedReward = (bounty: Bounty): boolean =>
  isApiRedemption(bounty) && Boolean(bounty.is_activated) && !bounty.is_deactivatable
export const isStampCard = ({ point_pool }: Bounty): boolean => point_pool?.type === PointPoolType.STAMP_CARD

export const getRewardPreviewImage = ({ pictures, image }: Bounty): string | undefined =>
  pictures?.find(picture => picture?.type === 'preview')?.image || image

/** Returns the customer's balance of what the reward costs: points, a shop's points or stamps. */
export const getCustomerRelationshipPoints = ({ cr_points: points }: Bounty): number =>
  typeof points === 'number' && !Number.isNaN(points) ? points : 0

export const hasEnoughPoints = (bounty: Bounty): boolean =>
  (bounty.needed_points ?? Number.NaN) <= getCustomerRelationshipPoints(bounty)

/** Returns the customer's progress towards a reward or contest. From 1 on, they have enough points. */
export function getProgress(bounty: Bounty, isSignedIn: boolean): number {
  const { needed_points: needed } = bounty
  if (!isSignedIn || typeof needed !== 'number') return 0
  return needed === 0 ? 1 : getCustomerRelationshipPoints(bounty) / needed
}

/** Customers without points still see a trace of colour: an empty bar would look broken. */
const VISIBLE_BEGINNING = 0.0001

/** Returns the progress for cards on configured screens, which only signed-in customers see. */
export function getRewardProgress(bounty: Bounty): number {
  return getCustomerRelationshipPoints(bounty) ? getProgress(bounty, true) : VISIBLE_BEGINNING
}

/** Returns how many the limit per time range still allows. Negative if more were redeemed, undefined without such a limit. */
function leftOfTime({ throttle, time_range_redeem_count: count }: Bounty): number | undefined {
  const limit = throttle?.redeem_limit
  return Number.isInteger(limit) && Number.isInteger(count) ? limit! - count! : undefined
}

/** Returns how many the customer may still take, or -1 if there is no limit. */
export function getAvailableQuantityForBounty(bounty: Bounty): number {
  const available = bounty.availability ?? -1
  const left = leftOfTime(bounty) ?? available
  return available === -1 ? left : Math.min(available, left)
}

/**
 * Like `getAvailableQuantityForBounty`, for pickers. They treat any negative number as "no limit", so an exceeded limit counts as
 * 0.
 */
export const getQuantityLeft = (bounty: Bounty): number =>
  leftOfTime(bounty) === undefined ? getAvailableQuantityForBounty(bounty) : Math.max(0, getAvailableQuantityForBounty(bounty))

/** The server decides whether the customer can have one, because it may be free for them. For more, they need enough points. */
export const canTake = (bounty: Bounty, quantity: number): boolean =>
  Boolean(bounty.is_redeemable) &&
  (quantity === 1 || (bounty.needed_points ?? 0) * quantity <= getCustomerRelationshipPoints(bounty))

export const isRedeemable = ({ is_redeemable, is_activateable }: Bounty): boolean => Boolean(is_redeemable || is_activateable)

/** Returns whether the customer's rank is high enough to take part. */
export const isAmongTheBest = ({ show_ranking, cr_rank, ranks }: Bounty): boolean =>
  Boolean(show_ranking) && typeof cr_rank === 'number' && typeof ranks === 'number' && cr_rank <= ranks

/** Returns the customer's status in a contest. The first one that applies wins. */
export function getContestStanding(contest: Bounty, isSignedIn: boolean) {
  if (!isSignedIn) return 'unknown'
  if (contest.is_participating) return 'participating'
  if ((contest.point_contest && hasEnoughPoints(contest)) || isAmongTheBest(contest)) return 'open'
  if (contest.point_contest) return 'collecting'
  return contest.show_ranking ? 'ranked' : 'unknown'
}

/**
 * Returns whether customers have to confirm the action. Redeeming needs no confirmation if they have already activated the
 * reward.
 */
export function shouldShowConfirmationDialog(bounty: Partial<Bounty> | undefined, action: 'activate' | 'redeem'): boolean {
  if (!bounty || !Object.keys(bounty).length || (action === 'redeem' && bounty.is_activated)) return false
  const mode = bounty.show_confirmation_dialog ?? 'always'
  if (mode === 'points_consumed') return Boolean(bounty.consume_points) && (bounty.needed_points ?? 0) > 0
  return mode === 'always'
}

export const isUsedUp = ({ single_use, redeem_count = 0 }: Bounty) => Boolean(single_use) && redeem_count > 0

export interface Standing {
  /** The customer has redeemed the reward in a shop, and can still show the voucher. */
  hasActiveVoucher: boolean
  /** The client lets customers mark the rewards that they save for. */
  hasFavourites: boolean
  isFavourite: boolean
}

export type BountyAction = 'switch' | 'voucher' | 'redeem' | 'activate' | 'save' | 'deselect'

/** Returns the only action that a reward offers at the moment. */
export function chooseAction(
  bounty: Bounty,
  { hasActiveVoucher, hasFavourites, isFavourite }: Standing,
): BountyAction | undefined {
  if (isApiRedemption(bounty)) return 'switch'
  if (hasActiveVoucher) return 'voucher'
  if (bounty.is_redeemable) return 'redeem'
  if (bounty.is_activateable) return 'activate'
  if (!hasFavourites) return undefined
  if (isFavourite) return 'deselect'
  // Nobody saves for a free reward, or for one that can't be redeemed again.
  return bounty.needed_points === 0 || isUsedUp(bounty) ? undefined : 'save'
}

/** Finds a reward or contest in any of the lists. */
export const findReward = (lists: BountyLists, id?: Id): Bounty | undefined =>
  Object.values(lists)
    .flat()
    .find(bounty => isSameId(bounty?.id, id))
