import { cachedReader, flag, listOf, number, type Reader, recordOf, text, type ValueOf } from './readers'

/** Fields of the profile that a client can make mandatory. After the login, the app asks for missing ones in this order. */
export const profileAttributes = [
  'email',
  'name',
  'gender',
  'birthday',
  'customer_id',
  'phone',
  'city',
  'city_code',
  'street',
  'street_number',
  'state',
  'country',
] as const
type Requirement = `registration_require_${(typeof profileAttributes)[number]}`
const requirements = Object.fromEntries(profileAttributes.map(name => [`registration_require_${name}`, flag]))

const settings = recordOf({
  // These and `login_text` only work with the classic login, which is off by default.
  ...(requirements as Record<Requirement, Reader<boolean>>),
  client_name: text,
  client_slug: text,
  terms_of_use_url: text,
  privacy_policy_url: text,
  password_reset_url: text,
  login_text: text,
  login_show_slider: flag,
  login_slider_size: text,
  pictures: listOf(recordOf({ image: text })),
  congrats_animation: text,
  rating_animation: text,
  enable_profile_picture: flag,
  enable_password_reset: flag,
  show_promo_codes: flag,
  show_activity_feed: flag,
  coupon_enabled: flag,
  rksv_enabled: flag,
  manual_code_entry: flag,
  allow_checkins: flag,
  loyalty_help_section_header: text,
  loyalty_help_section_text: text,
  facebook_posting_points: number,
  /**
   * How long a voucher is valid. Customers can leave an open voucher if this is more than 10 minutes, or if
   * `loyalty.redeem_voucher_later` is on. Otherwise, they can only end it.
   */
  bounty_redeem_countdown_minutes: number,
  bounty_redeem_countdown_seconds: number,
})

export type AppSettings = ValueOf<typeof settings>

/** Reads the older settings (`appsettings`), which aren't divided into groups. Returns undefined if the server has sent none. */
export const readAppSettings = cachedReader<AppSettings>('app settings', value =>
  Object.keys(value as object).length ? settings(value) : undefined,
)
