import { DAY_MS } from '@app/device/clock'
import { bookedWithin, type Outcome } from '../../attempts'
import { type Activity, ActivityClass, timeOf } from '../../history/activities'
import { type Bounty, type BountyLists, PointPoolType } from '../../records'
import { findReward, getCustomerRelationshipPoints } from '../rewardRules'
import { isPaidFromSame, priceOf, type RedemptionAttempt } from './redemptionAttempt'

/** What tells whether a redemption was booked whose answer nobody has heard. Times are those of the loads. */
export interface Evidence {
  lists: BountyLists
  listsAt: number | null
  /** The customer's points of the club itself. */
  points?: number
  pointsAt?: number | null
  /** Loaded only where the rewards can't tell. */
  history?: Activity[]
}

const typeOfPool = ({ point_pool }: Bounty) => point_pool?.type ?? PointPoolType.GENERIC
const isOfClub = (bounty: Bounty) => !bounty.shop && typeOfPool(bounty) === PointPoolType.GENERIC

/** Whether the points have gone down by exactly the price, within minutes: hardly anything else would do that. */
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

/** The clocks of phone and server differ by so much. */
const TOLERANCE_MS = 10_000
/** The history tells times of where the client is, and the phone those of where its owner is. */
const HALF_A_DAY_MS = DAY_MS / 2

/** What he has for nothing leaves no price in his history: there only the reward's name tells. */
const mayBeFree = (attempt: RedemptionAttempt) => !priceOf(attempt) || attempt.bounty.is_free_reward_usage_enabled === true

/** Whether an entry of the history may be the payment for it, whenever that was. */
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
  const isElsewhen = payments.filter(between(earliest, HALF_A_DAY_MS)).length > othersPaid
  return isKnown && !isElsewhen && !mayBeFree(attempt) ? 'unpaid' : 'unclear'
}

/** What has become of a redemption. It is never guessed: nobody gets a voucher that he has not paid for. */
export function judge(attempt: RedemptionAttempt, evidence: Evidence): Outcome {
  const { bounty, time } = attempt
  const { lists, listsAt, history } = evidence
  // The rewards have not been loaded since it was sent, so nothing shows that it was paid.
  if ((listsAt ?? 0) < time) return 'unpaid'
  const [before, now] = [bounty.redeem_count, findReward(lists, bounty.id)?.redeem_count]
  if (typeof before === 'number' && typeof now === 'number') return now > before ? 'paid' : 'unpaid'
  if (isPriceGone(attempt, evidence)) return 'paid'
  return history ? judgeByHistory(attempt, history) : 'unasked'
}
