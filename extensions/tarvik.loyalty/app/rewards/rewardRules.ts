import { type Bounty, type BountyLists, type Id, PointPoolType } from '../records'

// What a reward or contest is, and where the customer stands with it: every list, card and screen asks here.

const PROMO_CODE = 3
const INSTANT = 5
const API_REDEMPTION = 7

/** Links bring ids as texts, lists as numbers. */
export const isSameId = (a: Id | undefined, b: Id | undefined): boolean =>
  a !== undefined && b !== undefined && String(a) === String(b)

export const isPromoCode = ({ reward_type }: Bounty): boolean => reward_type === PROMO_CODE
export const isInstant = ({ reward_type }: Bounty): boolean => reward_type === INSTANT
/** The server redeems such a reward by itself; the customer only switches it on and off. */
export const isApiRedemption = (bounty?: Bounty): boolean => bounty?.reward_type === API_REDEMPTION
export const isAlwaysActivatedReward = (bounty: Bounty): boolean =>
  isApiRedemption(bounty) && Boolean(bounty.is_activated) && !bounty.is_deactivatable
export const isStampCard = ({ point_pool }: Bounty): boolean => point_pool?.type === PointPoolType.STAMP_CARD

export const getRewardPreviewImage = ({ pictures, image }: Bounty): string | undefined =>
  pictures?.find(picture => picture?.type === 'preview')?.image || image

/** In the reward's own currency: points, a shop's points or stamps. */
export const getCustomerRelationshipPoints = ({ cr_points: points }: Bounty): number =>
  typeof points === 'number' && !Number.isNaN(points) ? points : 0

export const hasEnoughPoints = (bounty: Bounty): boolean =>
  (bounty.needed_points ?? Number.NaN) <= getCustomerRelationshipPoints(bounty)

/** How far he has come: 1 and more is enough. */
export function getProgress(bounty: Bounty, isSignedIn: boolean): number {
  const { needed_points: needed } = bounty
  if (!isSignedIn || typeof needed !== 'number') return 0
  return needed === 0 ? 1 : getCustomerRelationshipPoints(bounty) / needed
}

/** A bar with nothing in it would look broken. */
const VISIBLE_BEGINNING = 0.0001

/** The same for the cards of configured screens, which only customers see. */
export function getRewardProgress(bounty: Bounty): number {
  return getCustomerRelationshipPoints(bounty) ? getProgress(bounty, true) : VISIBLE_BEGINNING
}

/** What the limit for a time leaves of it, less than 0 when more was redeemed; undefined without such a limit. */
function leftOfTime({ throttle, time_range_redeem_count: count }: Bounty): number | undefined {
  const limit = throttle?.redeem_limit
  return Number.isInteger(limit) && Number.isInteger(count) ? limit! - count! : undefined
}

/** How many the customer may still take; -1 without limit. */
export function getAvailableQuantityForBounty(bounty: Bounty): number {
  const available = bounty.availability ?? -1
  const left = leftOfTime(bounty) ?? available
  return available === -1 ? left : Math.min(available, left)
}

/** The same for pickers, which take any number below 0 for "without limit". */
export const getQuantityLeft = (bounty: Bounty): number =>
  leftOfTime(bounty) === undefined ? getAvailableQuantityForBounty(bounty) : Math.max(0, getAvailableQuantityForBounty(bounty))

/** The server knows whether he can have one: it may cost him nothing. For more his points have to do. */
export const canTake = (bounty: Bounty, quantity: number): boolean =>
  Boolean(bounty.is_redeemable) &&
  (quantity === 1 || (bounty.needed_points ?? 0) * quantity <= getCustomerRelationshipPoints(bounty))

export const isRedeemable = ({ is_redeemable, is_activateable }: Bounty): boolean => Boolean(is_redeemable || is_activateable)

/** Without a rank nobody is among the best. */
export const isAmongTheBest = ({ show_ranking, cr_rank, ranks }: Bounty): boolean =>
  Boolean(show_ranking) && typeof cr_rank === 'number' && typeof ranks === 'number' && cr_rank <= ranks

/** What a contest waits for, the most important first. */
export function getContestStanding(contest: Bounty, isSignedIn: boolean) {
  if (!isSignedIn) return 'unknown'
  if (contest.is_participating) return 'participating'
  if ((contest.point_contest && hasEnoughPoints(contest)) || isAmongTheBest(contest)) return 'open'
  if (contest.point_contest) return 'collecting'
  return contest.show_ranking ? 'ranked' : 'unknown'
}

/** Whether the customer is asked first. Not before redeeming what he has activated: then he was asked already. */
export function shouldShowConfirmationDialog(bounty: Partial<Bounty> | undefined, action: 'activate' | 'redeem'): boolean {
  if (!bounty || !Object.keys(bounty).length || (action === 'redeem' && bounty.is_activated)) return false
  const mode = bounty.show_confirmation_dialog ?? 'always'
  if (mode === 'points_consumed') return Boolean(bounty.consume_points) && (bounty.needed_points ?? 0) > 0
  return mode === 'always'
}

export const isUsedUp = ({ single_use, redeem_count = 0 }: Bounty) => Boolean(single_use) && redeem_count > 0

export interface Standing {
  /** One that was redeemed in a shop still runs. */
  hasActiveVoucher: boolean
  /** The client lets customers save for a reward. */
  hasFavourites: boolean
  isFavourite: boolean
}

export type BountyAction = 'switch' | 'voucher' | 'redeem' | 'activate' | 'save' | 'deselect'

/** The one thing to do with a reward now. Nothing while there is none. */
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
  // Nobody saves for what is free, or can't be had a second time.
  return bounty.needed_points === 0 || isUsedUp(bounty) ? undefined : 'save'
}

/** Among all that the lists hold. */
export const findReward = (lists: BountyLists, id?: Id): Bounty | undefined =>
  Object.values(lists)
    .flat()
    .find(bounty => isSameId(bounty?.id, id))
