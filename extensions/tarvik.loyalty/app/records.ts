import type { AppForm } from 'tarvik.form-builder/app/form'

export type Id = number | string

export interface PointPool {
  id?: Id
  type?: string
  name?: string
}

/** What the customer has of one kind of points. */
export interface PointPoolRelationship {
  id: Id
  point_pool?: PointPool
  points?: number
}

/** What the customer chooses of a reward: a size, a colour. */
export interface VariationGroup {
  key?: string
  name?: string
  options?: VariationOption[]
  /** Stands there until he has chosen. */
  placeholder?: string
  /** The shop chooses. */
  random?: boolean
}
export interface VariationOption {
  value: string
  label?: string
}

/** A reward or a contest. */
export interface Bounty {
  id: Id
  name?: string
  description?: string
  image?: string
  pictures?: { type?: string; image: string }[]
  category?: string
  contest?: boolean
  /** 3 promo code, 5 instant, 7 API redemption, 8 lottery contest; any other is redeemed in a shop. */
  reward_type?: number
  shipping?: boolean
  instant?: boolean
  shop?: { id?: Id; name?: string; address?: { street?: string; city_code?: string; city?: string } }
  point_pool?: PointPool
  needed_points?: number
  /** The customer's points towards this reward, in its own currency. */
  cr_points?: number
  consume_points?: boolean
  is_redeemable?: boolean
  is_activateable?: boolean
  is_activated?: boolean
  show_progress_bar?: boolean
  required_status?: { name?: string }
  /** There are only so many; `availability` of `amount` are left. */
  limited?: boolean
  amount?: number
  availability?: number
  is_deactivatable?: boolean
  promo_redeem_types?: { type: string; uri?: string }[]
  promo_info_text?: string
  single_use?: boolean
  redeem_count?: number
  throttle?: { redeem_limit?: number; redeem_limit_time_range?: 'day' | 'week' | 'month' | 'year' | 'always' }
  time_range_redeem_count?: number
  is_free_reward_usage_enabled?: boolean
  show_confirmation_dialog?: 'always' | 'never' | 'points_consumed'
  bounty_activate_alert_header?: string
  bounty_activate_alert_text?: string
  bounty_redeem_alert_header?: string
  bounty_redeem_alert_text?: string
  redeem_description?: string
  /** Shown after one that was sent or handed out. */
  redeem_success_alert_text?: string
  variations?: { variation_groups?: VariationGroup[] }
  /** Without a shop of its own the customer names the one he is in. */
  require_shop_when_redeemed?: boolean
  condition_id?: string
  /** What has to be told with a redemption. */
  app_form?: AppForm
  valid_from?: string
  valid_until?: string
  is_participating?: boolean
  can_participate?: boolean
  is_expired?: boolean
  point_contest?: boolean
  highscore_contest?: boolean
  /** The customer takes part by a press; else by what he buys. */
  manual_claim?: boolean
  show_ranking?: boolean
  cr_rank?: number
  ranks?: number
}

export interface BountyLists {
  in_shop?: Bounty[]
  contest?: Bounty[]
}

export interface PromoCodeRecord {
  id: Id
  bounty?: Bounty
  /** What was chosen. */
  variations?: { key: string; value: string }[]
  activated_promo_codes?: { code: string }[]
  fetched_promo_codes?: { code: string }[]
  created?: string
  expiration_date?: string
}

/** Points in a link, for whoever opens it first. */
export interface PointsTransfer {
  id: Id
  points?: number
  link?: string
  /** "AVAILABLE", "REDEEMED" or "EXPIRED". */
  status?: string
  invalidation_date?: string
  expiration_timestamp?: string
  expiry_date?: string
}

export interface FavouriteReward {
  /** Of the entry, not of the reward. */
  id: Id
  reward: Id
  bounty: Bounty
}

export interface Shop {
  /** The shop's id. */
  value?: Id
  title?: string
}

/** What the server answers when something may have earned points. */
export interface EventAnswer {
  success?: boolean
  code?: string
  message?: string
  /** Seconds until it is allowed again. */
  wait?: number
  coupon_id?: Id
  shop?: Shop
  loyalty_points?: number
  shop_points?: number
  point_pool_points?: number
  point_pool?: PointPool
  /** Groups of messages; only their order counts. */
  actions?: Record<string, Record<string, { message?: string }>>
  achievements?: unknown[]
  [field: string]: unknown
}

/** Names the event behind a congratulation; sent back to the server as it is. */
export type LocationIdentifier = Record<string, unknown>

export const PointPoolType = {
  STAMP_CARD: 'SC',
  DIGITAL_WALLET: 'DW',
  GIFT_CARD: 'GC',
  GENERIC: 'GN',
  CHALLENGE: 'CL',
} as const
