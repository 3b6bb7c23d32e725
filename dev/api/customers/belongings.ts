import type { Account } from '../accounts'
import { newcomer } from '../client/belongings/newcomer'
import { fresh } from '../fresh'
import type { World } from '../world'

/** A text, or the same text in both languages. */
export type Text = string | { de: string; en: string }

export type PoolType = 'GN' | 'SC' | 'DW' | 'GC' | 'CL'

export interface Activity {
  uuid: string
  message: Text
  points: number
  pointsText: Text
  /** Plus, minus, or no points at all. */
  activity_class: 0 | 1 | 2
  activity_code: string
  point_pool_type: PoolType
  created: string
  shop: { title: string } | null
  customer_relationship: { shop: { title: string } | null }
  metadata: { has_digital_receipt?: boolean; receipt_id?: number; type?: 'vat_refund'; identifier?: string }
}

export interface Transfer {
  id: number
  points: number
  transfer_type: 'SEND_POINTS'
  status: 'AVAILABLE' | 'REDEEMED' | 'EXPIRED'
  invalidation_date: string | null
  expiration_timestamp: string
}

export interface Receipt {
  id: number
  time_and_date: string
  created: string
  total: number
  savings: number
  valid: boolean | null
  is_favourite: boolean
  pdf_file: string | null
  html_file: string | null
  image: string | null
}

export interface InboxEntry {
  id: number
  archived: boolean
  is_read: boolean
  message: { message_id: string; title: Text; text: Text; sent_at: string; metadata: { notification_data?: object } }
}

/** A code and the reward it came with; `created` when it was received, `expiration_date` when it was activated. */
export interface PromoCodes {
  id: number
  reward: number
  codes: string[]
  created?: string
  expiration_date?: string
  variations?: { key: string; value: string }[]
}

/** What the customer did with one reward or contest. */
export interface RewardHistory {
  redeemed?: number
  activated?: boolean
  participates?: boolean
  rank?: number
}

/** All that one customer has and did, beside his profile and his points. */
export interface Belongings {
  activities: Activity[]
  expiring: { uuid: string; remaining_points: number; expiration_date: string }[]
  /** Points of single shops, by shop id; those of point pools, by pool id. */
  shopPoints: Record<string, number>
  poolPoints: Record<string, number>
  transfers: Transfer[]
  rewards: Record<string, RewardHistory>
  favourites: { id: number; reward: number }[]
  promoCodes: PromoCodes[]
  coupons: string[]
  receipts: Receipt[]
  archive: { id: number; created: string; image: string }[]
  receiptUploads: string[]
  inbox: InboxEntry[]
  submissions: { id: number; form: number; created: string; data: Record<string, unknown> }[]
  ratedEvents: string[]
  /** The friend whose invitation was accepted and is not credited yet. */
  invitedBy?: string
  hasReviewedApp: boolean
}

/** New accounts begin with a greeting in the inbox and nothing else. */
export function belongingsOf(world: World, account: Account): Belongings {
  const { belongings } = world.data
  belongings[account.name] ??= fresh(newcomer())
  return belongings[account.name]
}

let lastId = 50_000

/** An id for something that came into being while the server runs. */
export const nextId = () => ++lastId
