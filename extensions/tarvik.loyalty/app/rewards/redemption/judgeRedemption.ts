import { DAY_MS } from '@app/device/clock'
import { bookedWithin, type Outcome } from '../../attempts'
import { type Activity, ActivityClass, timeOf } from '../../history/activities'
import { type Bounty, type BountyLists, PointPoolType } from '../../records'
import { findReward, getCustomerRelationshipPoints } from '../rewardRules'
import { isPaidFromSame, priceOf, type RedemptionAttempt } from './redemptionAttempt'

/**
 * Data that may show whether the server has booked a redemption whose response was lost. `listsAt` and `pointsAt` are the times
 * of loading.
 */
export interface Evidence {
  lists: BountyLists
  listsAt: number | null
  /** The customer's balance of the club's own points. */
  points?: number
  pointsAt?: number | null
  /** Only loaded if the rewards don't show the outcome. */
  history?: Activity[]
}

const typeOfPool = ({ point_pool }: Bounty) => point_pool?.type ?? PointPoolType.GENERIC
const isOfClub = (bounty: Bounty) => !bounty.shop && typeOfPool(bounty) === PointPoolType.GENERIC

/** Returns whether the balance has dropped by exactly the price within minutes. Hardly anything else would cause that. */
function isPriceGone(attempt: RedemptionAttempt, { lists, listsAt, points, pointsAt }: Evidence): boolean {
  const { bounty, time } = attempt
  const left = getCustomerRelationshipPoints(bounty) - priceOf(attempt)
  const wasCharged = (pointsNow?: number, loadedAt?: number | null) =>
    pointsNow === left && (loadedAt ?? 0) > time && loadedAt! < time + bookedWithin(attempt)
  const inLists = Object.values(lists)
    .flat()
    .find(one => one && isPaidFromSame(one, bounty))
  const isGone = wasCharged(inLists?.cr_points ?? undefined, listsAt) || (isOfClub(bounty) && wasCharged(points, pointsAt))
  return priceOf(attempt) > 0 && isGone
}

/** The clocks of phone and server may differ by this much. */
const TOLERANCE_MS = 10_000
/** The history has times in the client's time zone. The phone may be in another one. */
const HALF_A_DAY_MS = DAY_MS / 2

/** A free redemption leaves no price in the history. Only the reward's name then identifies it. */
const mayBeFree = (attempt: RedemptionAttempt) => !priceOf(attempt) || attempt.bounty.is_free_reward_usage_enabled === true

/** Returns whether an entry of the history may be the payment for this redemption, regardless of its time. */
const fits = (attempt: RedemptionAttempt) => (entry: Activity) => {
  const { bounty } = attempt
  const isOfPool = (entry.point_pool_type ?? PointPoolType.GENERIC) === typeOfPool(bounty)
  if (!isOfPool || entry.activity_class === ActivityClass.POINTS_PLUS || entry.activity_code === 'WALLET_TRANSFER') return false
  const isPrice = priceOf(attempt) > 0 && entry.points === priceOf(attempt)
  return isPrice || (mayBeFree(attempt) && Boolean(bounty.name) && entry.message?.includes(bounty.name!))
}

function judgeByHistory(attempt: RedemptionAttempt, history: Activity[]): Outcome {
  const { time, isGuessed, othersPaid = 0 } = attempt
  const between = (from: number, to: number) => (entry: Activity) => timeOf(entry) > time + from && timeOf(entry) < time + to
  const payments = history.filter(fits(attempt))
  if (payments.filter(between(-TOLERANCE_MS, bookedWithin(attempt) + TOLERANCE_MS)).length > othersPaid) return 'paid'
  // A customer who could pay has earned points before. A history without any older entry is incomplete, and proves nothing.
  const isKnown = history.some(between(Number.NEGATIVE_INFINITY, -TOLERANCE_MS))
  const earliest = isGuessed ? Number.NEGATIVE_INFINITY : -HALF_A_DAY_MS
  const isAtOtherTime = payments.filter(between(earliest, HALF_A_DAY_MS)).length > othersPaid
  return isKnown && !isAtOtherTime && !mayBeFree(attempt) ? 'unpaid' : 'unclear'
}

/** Finds out whether a redemption has succeeded. Never guesses, because nobody may get a voucher without paying for it. */
export function judge(attempt: RedemptionAttempt, evidence: Evidence): Outcome {
  const { bounty, time } = attempt
  const { lists, listsAt, history } = evidence
  // The rewards haven't been loaded since the request was sent, so nothing shows that it was paid.
  if ((listsAt ?? 0) < time) return 'unpaid'
  const [before, now] = [bounty.redeem_count, findReward(lists, bounty.id)?.redeem_count]
  if (typeof before === 'number' && typeof now === 'number') return now > before ? 'paid' : 'unpaid'
  if (isPriceGone(attempt, evidence)) return 'paid'
  return history ? judgeByHistory(attempt, history) : 'undecided'
}
