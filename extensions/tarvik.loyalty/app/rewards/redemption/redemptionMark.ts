import { storage } from '@app/device/storage'
import type { Bounty, Id } from '../../records'

/** What the voucher will say. */
export interface ShopChoice {
  shop?: string
  quantity?: number
  variations?: { key: string; value: string }[]
}

/**
 * Left in the key-value store while a redemption runs. A reload, a second tab and the next start find it there, and don't pay for
 * the same thing again.
 */
export interface RedemptionMark {
  userId?: Id
  /** When it was sent; a voucher runs from then. */
  time: number
  /** How often the customer had redeemed the reward before. */
  redeemCount: number
  /** Of a redemption in a shop, which gives a voucher. */
  chosen?: ShopChoice
  /** Nobody waits for its answer any more. */
  isOver?: boolean
}

/** As long as a request may take. */
const TIME_LIMIT_MS = 30_000
/** After an hour the history tells it better. */
const FORGOTTEN_AFTER_MS = 3_600_000

const keyOf = (bountyId: Id) => `redeeming:${bountyId}`

/** Without room in the store a customer may still redeem. */
export const writeMark = (bountyId: Id, mark: RedemptionMark): Promise<void> =>
  storage.setItem(keyOf(bountyId), JSON.stringify(mark)).catch(() => undefined)

export const removeMark = (bountyId: Id): Promise<void> => storage.removeItem(keyOf(bountyId)).catch(() => undefined)

/** What another customer on this device has left, or what can't be read, is none. */
export async function readMark(bountyId: Id, userId: Id | undefined): Promise<RedemptionMark | undefined> {
  try {
    const mark: RedemptionMark | null = JSON.parse((await storage.getItem(keyOf(bountyId))) ?? 'null')
    const age = Date.now() - (mark?.time ?? Number.NaN)
    const isOwn = mark?.userId === undefined || String(mark.userId) === String(userId)
    return mark && isOwn && age < FORGOTTEN_AFTER_MS ? mark : undefined
  } catch {
    return undefined
  }
}

/** "open": it was not redeemed. "unclear": it may still be, nobody knows. */
export type Verdict = 'redeemed' | 'running' | 'open' | 'unclear'

/** What became of a redemption without answer, told by the reward as the server has it now. */
export function judge({ time, redeemCount, isOver }: RedemptionMark, bounty: Bounty | undefined, now: number): Verdict {
  if ((bounty?.redeem_count ?? 0) > redeemCount) return 'redeemed'
  if (isOver) return bounty ? 'open' : 'unclear'
  return now - time < TIME_LIMIT_MS ? 'running' : 'unclear'
}
