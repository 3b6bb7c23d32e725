import { DAY_MS } from '@app/device/clock'
import { maxProcessingTime, type Outcome } from '../../attempts'
import { type Activity, ActivityClass, timeOf } from '../../history/activities'
import { type BountyLists, PointPoolType } from '../../records'
import { costsGeneralPoints, findReward, getCustomerRelationshipPoints, getPoolType, roundPoints } from '../rewardRules'
import { priceOf, type RedemptionAttempt, usesSameBalance } from './redemptionAttempt'

/**
 * Data that can show whether a redemption with a lost response has succeeded. `listsAt` and `pointsAt` say when the lists of
 * rewards and the points were loaded.
 */
export interface Evidence {
  lists: BountyLists
  listsAt: number | null
  /** The customer's general points, not those of a single shop. */
  points?: number
  pointsAt?: number | null
  /** The customer's history. Only loaded if the rewards and points don't show the outcome. */
  history?: Activity[]
}

/**
 * Returns whether the balance dropped by exactly the reward's price within minutes after the request. The redemption is almost
 * certainly the cause.
 */
function isPriceGone(attempt: RedemptionAttempt, { lists, listsAt, points, pointsAt }: Evidence): boolean {
  const { bounty, time } = attempt
  const left = roundPoints(getCustomerRelationshipPoints(bounty) - priceOf(attempt))
  const wasCharged = (pointsNow?: number, loadedAt?: number | null) =>
    pointsNow === left && (loadedAt ?? 0) > time && loadedAt! < time + maxProcessingTime(attempt)
  const inLists = Object.values(lists)
    .flat()
    .find(one => one && usesSameBalance(one, bounty))
  const isGone =
    wasCharged(inLists?.cr_points ?? undefined, listsAt) || (costsGeneralPoints(bounty) && wasCharged(points, pointsAt))
  return priceOf(attempt) > 0 && isGone
}

/** The clocks of the phone and the server can differ by this much. */
const TOLERANCE_MS = 10_000
/** The history's times are in the client's time zone, which can differ from the phone's by this much. */
const HALF_A_DAY_MS = DAY_MS / 2

/** Returns whether the customer may have got the reward free of charge. */
const mayBeFree = (attempt: RedemptionAttempt) => !priceOf(attempt) || attempt.bounty.is_free_reward_usage_enabled === true

/** Returns whether an entry of the history may be the payment for this redemption. Doesn't compare the times. */
const mayBePaymentFor = (attempt: RedemptionAttempt) => (entry: Activity) => {
  const { bounty } = attempt
  const isSameKindOfPoints = (entry.point_pool_type ?? PointPoolType.GENERIC) === getPoolType(bounty)
  if (!isSameKindOfPoints || entry.activity_class === ActivityClass.POINTS_PLUS || entry.activity_code === 'WALLET_TRANSFER')
    return false
  const isPrice = priceOf(attempt) > 0 && entry.points === priceOf(attempt)
  return isPrice || (mayBeFree(attempt) && Boolean(bounty.name) && entry.message?.includes(bounty.name!))
}

function judgeByHistory(attempt: RedemptionAttempt, history: Activity[]): Outcome {
  const { time, isGuessed, othersPaid = 0 } = attempt
  const between = (from: number, to: number) => (entry: Activity) => timeOf(entry) > time + from && timeOf(entry) < time + to
  const payments = history.filter(mayBePaymentFor(attempt))
  if (payments.filter(between(-TOLERANCE_MS, maxProcessingTime(attempt) + TOLERANCE_MS)).length > othersPaid) return 'paid'
  // The customer must have earned the points before. If the history has no older entries, it is incomplete.
  const hasOlderEntries = history.some(between(Number.NEGATIVE_INFINITY, -TOLERANCE_MS))
  const earliest = isGuessed ? Number.NEGATIVE_INFINITY : -HALF_A_DAY_MS
  const hasUnexplainedPayment = payments.filter(between(earliest, HALF_A_DAY_MS)).length > othersPaid
  return hasOlderEntries && !hasUnexplainedPayment && !mayBeFree(attempt) ? 'unpaid' : 'unclear'
}

/**
 * Finds out whether a redemption has succeeded. Only returns "paid" if the data prove it, because customers must not get a
 * voucher for free.
 */
export function judge(attempt: RedemptionAttempt, evidence: Evidence): Outcome {
  const { bounty, time } = attempt
  const { lists, listsAt, history } = evidence
  // The rewards were loaded before the request was sent. The attempt stays open until they are reloaded.
  if ((listsAt ?? 0) < time) return 'unpaid'
  const [before, now] = [bounty.redeem_count, findReward(lists, bounty.id)?.redeem_count]
  if (typeof before === 'number' && typeof now === 'number') return now > before ? 'paid' : 'unpaid'
  if (isPriceGone(attempt, evidence)) return 'paid'
  return history ? judgeByHistory(attempt, history) : 'undecided'
}
