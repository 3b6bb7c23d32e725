import type { AppForm } from 'tarvik.form-builder/app/form'

export type Id = number | string

export interface PointPool {
  id?: Id
  type?: string
  name?: string
}

/** The customer's balance of one kind of points. */
export interface PointPoolRelationship {
  id: Id
  point_pool?: PointPool
  points?: number
}

/** Something that the customer has to choose when redeeming a reward, such as a size or a colour. */
export interface VariationGroup {
  key?: string
  name?: string
  options?: VariationOption[]
  /** Shown until the customer has chosen. */
  placeholder?: string
  /** If true, customers don't choose an option when they redeem the reward in a shop. */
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
  /** 3: promo code, 5: instant, 7: redeemed by the server (API), 8: lottery contest. All others are redeemed in a shop. */
  reward_type?: number
  shipping?: boolean
  instant?: boolean
  shop?: { id?: Id; name?: string; address?: { street?: string; city_code?: string; city?: string } }
  point_pool?: PointPool
  needed_points?: number
  /** How many points the customer has, of the kind that this reward costs. */
  cr_points?: number
  consume_points?: boolean
  is_redeemable?: boolean
  is_activateable?: boolean
  is_activated?: boolean
  show_progress_bar?: boolean
  required_status?: { name?: string }
  /** If true, `amount` is the original number, and `availability` says how many are left. */
  limited?: boolean
  amount?: number
  availability?: number
  is_deactivatable?: boolean
  promo_redeem_types?: { type: string; uri?: string }[]
  promo_info_text?: string
  single_use?: boolean
  /** How often this customer has redeemed the reward. */
  redeem_count?: number
  throttle?: { redeem_limit?: number; redeem_limit_time_range?: 'day' | 'week' | 'month' | 'year' | 'always' }
  time_range_redeem_count?: number
  is_free_reward_usage_enabled?: boolean
  /** The default is "always". Some servers send an empty text for it. */
  show_confirmation_dialog?: 'always' | 'never' | 'points_consumed' | ''
  bounty_activate_alert_header?: string
  bounty_activate_alert_text?: string
  bounty_redeem_alert_header?: string
  bounty_redeem_alert_text?: string
  redeem_description?: string
  /** Message after a successful redemption. Replaces the app's text. */
  redeem_success_alert_text?: string
  variations?: { variation_groups?: VariationGroup[] }
  /** If true, customers have to choose the shop that they are in, unless the reward belongs to a single shop. */
  require_shop_when_redeemed?: boolean
  condition_id?: string
  /** A form that customers have to fill in to redeem the reward. */
  app_form?: AppForm
  valid_from?: string
  valid_until?: string
  is_participating?: boolean
  can_participate?: boolean
  is_expired?: boolean
  point_contest?: boolean
  highscore_contest?: boolean
  /** If true, customers enter the contest by pressing a button. Otherwise they enter it with their purchases. */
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
  /** What the customer has chosen, such as a size. */
  variations?: { key: string; value: string }[]
  activated_promo_codes?: { code: string }[]
  fetched_promo_codes?: { code: string }[]
  created?: string
  expiration_date?: string
}

/** Points that a customer sends to a friend with a link. The first other customer who opens the link receives them. */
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
  /** Id of this record, not of the reward. */
  id: Id
  reward: Id
  bounty: Bounty
}

export interface Shop {
  /** The shop's id. The server calls it `value`. */
  value?: Id
  title?: string
}

/** The server's response to an event that can earn points, such as a coupon or a receipt. */
export interface EventAnswer {
  success?: boolean
  code?: string
  message?: string
  /** Seconds until the customer may try again. */
  wait?: number
  coupon_id?: Id
  shop?: Shop
  loyalty_points?: number
  shop_points?: number
  point_pool_points?: number
  point_pool?: PointPool
  /** Groups of messages for the customer. The app ignores the names of the groups. */
  actions?: Record<string, Record<string, { message?: string }>>
  achievements?: unknown[]
  [field: string]: unknown
}

/**
 * Identifies what the customer has earned points for, such as a coupon or a receipt. Despite its name, it isn't a place. Later
 * requests send it back to the server unchanged.
 */
export type LocationIdentifier = Record<string, unknown>

export const PointPoolType = {
  STAMP_CARD: 'SC',
  DIGITAL_WALLET: 'DW',
  GIFT_CARD: 'GC',
  GENERIC: 'GN',
  CHALLENGE: 'CL',
} as const
