import { appleSignIn } from '@app/device/sign-in-apple'
import { facebook } from '@app/device/sign-in-facebook'
import { googleSignIn } from '@app/device/sign-in-google'
import { phoneSignIn } from '@app/device/sign-in-phone'
import type { AnyValue } from '@app/resources'
import { webPageSettings } from './configuration'
import {
  anyRecord,
  anything,
  cachedReader,
  either,
  exactNumber,
  flag,
  listOf,
  mapOf,
  number,
  oneOf,
  positive,
  type Reader,
  recordOf,
  text,
  textOrNumber,
  type ValueOf,
} from './readers'
import { warnDevelopers } from './warnDevelopers'

/** Reads a flag that turns on a sign-in service. It is always off if this build isn't configured for the service. */
const ifAvailable =
  (service: () => { isAvailable: boolean }): Reader<boolean> =>
  value =>
    flag(value) && service().isAvailable
const google = ifAvailable(() => googleSignIn)

/**
 * Makes a profile field required if another field (`key`, such as "user.gender") has one of these values. Typed numbers are texts,
 * such as "2".
 */
const condition = recordOf({}, { key: text, allowed_values: listOf(anything) })

/**
 * The client's rules for a field. In the configured login, any of them replaces the app's own check, so an email address also
 * needs `email: true`. Other forms ignore `maximum_age`, and `minimum_age` if there is a limit for the length.
 */
const rules = recordOf({
  /** Only switches on `regex`, which also needs an `error_message`. */
  enabled: flag,
  regex: text,
  error_title: text,
  error_message: text,
  error_messages: recordOf({ minimum_age: text, maximum_age: text }),
  /**
   * In the configured login, 3 demands at least 4 characters, unless `max_length` is also 3. Leave it out for names: 2 would demand
   * three letters.
   */
  min_length: number,
  max_length: positive,
  minimum_age: number,
  maximum_age: positive,
  email: flag,
  phone_number: flag,
  type: text,
})

/** The highest age that the app accepts by default, in years. */
export const MAX_AGE = 110
const limits = [
  ['min_length', 'max_length', Number.POSITIVE_INFINITY],
  ['minimum_age', 'maximum_age', MAX_AGE],
] as const

/** Reads the rules for a field. If the minimum is above the maximum, ignores both, because no customer could meet them. */
const validators: typeof rules = value => {
  const found = rules(value)
  if (!found) return undefined
  for (const [least, most, usual] of limits) {
    if ((found[least] ?? 0) <= (found[most] ?? usual)) continue
    warnDevelopers(`No answer can meet both ${least} ${found[least]} and ${most} ${found[most] ?? usual}. Both are ignored.`)
    delete found[least]
    delete found[most]
  }
  return found
}

/** A field of the customer's profile. */
export const field = recordOf({
  required: flag,
  /**
   * Replaces `required`, even if the list is empty. But the app only asks signed-in customers for the client's own fields if these
   * are also `required`, and then ignores an empty list.
   */
  required_conditions: listOf(condition),
  ask_after_login: flag,
  /** 0 means no limit. */
  max_ask_count: number,
  /** Days until the app asks for the field again, if the customer has skipped it. Without this setting, it only asks once. */
  ask_again_after: number,
  editable: flag,
  show_in_app: flag,
  validators,
})

/** A group of fields on a page of the registration. */
const signupGroup = recordOf({
  title: text,
  description: text,
  componentKey: text,
  attributes: listOf(recordOf({ type: text, description: text, props: anyRecord }, { key: text })),
})

/** Reads a country code with two letters. Returns it in upper case. */
const countryCode: Reader<string> = value => {
  const code = text(value)?.trim().toUpperCase() ?? ''
  if (/^[A-Z]{2}$/.test(code)) return code
  if (code) warnDevelopers(`"${code}" is not a country code, which has two letters.`)
  return undefined
}
const byCountry =
  <T>(value: Reader<T>): Reader<Record<string, T>> =>
  record => {
    const found = mapOf(value)(record)
    return found && Object.fromEntries(Object.entries(found).map(([code, entry]) => [countryCode(code) ?? code, entry]))
  }

const byPlatform = <T>(value: Reader<T>) => ({ android: value, ios: value })
/** A button in the navigation bar. `extension` names the extension that provides it. */
const barItem = recordOf({ extension: text, props: anyRecord })

/** Reads `headerLeft`. Only null is allowed: it removes the back button. */
const removed: Reader<false> = value => (value === null || value === undefined ? false : undefined)

/** Describes a new screen, or changes one that the app already has. */
const screen = recordOf({
  components: listOf(anyRecord),
  props: anyRecord,
  showTabBar: flag,
  style: recordOf({ screen: anyRecord, container: anyRecord }),
  navigationOptions: recordOf({ headerShown: flag, headerTransparent: flag, title: text, headerLeft: removed }),
  bottomSheetProps: anyRecord,
  progressBarProps: recordOf({ visible: flag, containerStyle: anyRecord, barStyle: anyRecord }),
  /** Texts on this picture are dark in the light theme, and light in the dark theme. It must suit both. */
  backgroundImageProps: anyRecord,
})

const slideParts = recordOf({
  key: textOrNumber,
  image: text,
  /** Texts on this picture are dark in the light theme, and light in the dark theme. It must suit both. */
  background_image: text,
  title: text,
  subtitle: text,
  text,
})
/** Reads a slide of the introduction. Ignores a slide without any content. */
const slide: typeof slideParts = value => {
  const found = slideParts(value)
  const { key: _, ...shown } = found ?? {}
  return Object.values(shown).some(Boolean) ? found : undefined
}

const percent: Reader<number> = value => number(typeof value === 'string' ? value.replace('%', '') : value)
/** Position and size of an element, in per cent of the customer's card. */
const position = recordOf({ x: percent, y: percent, width: percent, height: percent })

/** An element on the customer's card. `key` says what the element shows, for example the customer's name. */
const cardElement = recordOf({
  key: text,
  type: text,
  position,
  style: anyRecord,
  /** A fixed text or picture address. Also shown if the customer's data is missing. */
  value: text,
  /** For a custom field with several values: the path of the value to show. The component `CustomerCard` ignores it. */
  source: text,
  /** The component `CustomerCard` ignores this, and always uses CODE128. */
  barcode_format: text,
  /** A text in which "{{value}}" stands for the customer's data. Only works in the component `CustomerCard`. */
  formatString: text,
  wrapperStyle: anyRecord,
})

const drawnCard = recordOf({
  front: recordOf({
    background_image: text,
    background_images: recordOf({ key: text, values: mapOf(text) }),
    orientation: text,
    elements: listOf(cardElement),
  }),
  /** The component `CustomerCard` has no back. */
  back: recordOf({ enabled: flag, background_image: text, elements: listOf(cardElement) }),
  errorElement: recordOf({ position, wrapperStyle: anyRecord, textStyle: anyRecord }),
})
/** Reads the design of the customer's card. Ignores an empty design, because customers would only see a white card. */
const card: typeof drawnCard = value => {
  const found = drawnCard(value)
  const { front = {}, back = {} } = found ?? {}
  const isDrawn = front.elements?.length || front.background_image || front.background_images || back.elements?.length
  return isDrawn ? found : undefined
}

/** A login screen that is described by the client's settings. */
const customLogin = recordOf({
  components: listOf(anyRecord),
  /** The screen to open for each error code from the server. Keys are the codes, values the screens' names. */
  screens: mapOf(text),
  /** For each error code from the server, the buttons of its alert. */
  alerts: mapOf(recordOf({ actions: listOf(recordOf({ text, url: text })) })),
  hide_navigation_bar: flag,
  render_intro: flag,
  containerStyle: anyRecord,
  /** Texts on this picture are dark in the light theme, and light in the dark theme. It must suit both. */
  background_image: text,
})

/**
 * The client's settings on the server, by group. To use a new setting, add it here, and apply its default where you use it.
 *
 * These only have an effect together with extensions that this project lacks: `enable_sms_login`, `oauth_providers`,
 * `send_device_metadata`, `tarvik.adjust`, `allow_checkins` in `app.ts`, and `fraud-detection` except `send_app_device_id`.
 */
const groups = {
  /**
   * These only work with the classic login, which is off by default: `login_screen_name`, `register_screen_name`, `signup_steps`,
   * `custom_authentication_screen`, `custom_authentication_screens`, `authenticators` and `maximum_allowed_age`. The configured
   * login reads the highest age from `attributes.birthday.validators`.
   */
  auth: recordOf({
    attributes: mapOf(field),
    /** Asks customers who have neither an email address nor a phone number for an email address before they can use the app. */
    user_verification_field_required: flag,
    password_validator: recordOf({ regex: text, alert: recordOf({ title: text, message: text }) }),
    maximum_allowed_age: positive,
    genders_list: listOf(recordOf({}, { title: text, value: textOrNumber })),
    signup_steps: listOf(recordOf({ groups: listOf(signupGroup) })),
    login_screen_name: text,
    register_screen_name: text,
    enable_facebook_login: ifAvailable(() => facebook),
    google_login: recordOf({ enabled_android: google, enabled_ios: google, web_client_id: text }),
    apple_login: recordOf({ enabled: ifAvailable(() => appleSignIn), black_style: flag }),
    enable_firebase_phone_auth: ifAvailable(() => phoneSignIn),
    enable_sms_login: flag,
    phone_auth_country_codes: listOf(countryCode),
    phone_auth_country_prefix: text,
    oauth_providers: mapOf(recordOf({ enabled: flag, config: anyRecord })),
    otpConfig: recordOf({ enabled: flag }),
    choose_language_before_signup: flag,
    custom_authentication_screen: customLogin,
    custom_authentication_screens: mapOf(customLogin),
    /** The client's own system for customer accounts. Only the first entry is used. */
    authenticators: listOf(recordOf({ name: text })),
    enabled_anonymous_users: flag,
    /** If this is empty, there is no link to the terms. If it is missing, `terms_of_use_url` in `app.ts` applies. */
    terms_file: text,
    /** Like `terms_file`, with `privacy_policy_url`. */
    privacy_policy_file: text,
    accessibility_statement_file: text,
    /** Only for account screens written in code. On configured ones, set `showEditProfileButton: false` in `ProfileDetails`. */
    account_edit_disabled: flag,
    /** Only for account screens written in code. On configured ones, leave out `AccountCancelComponent`. */
    app_user_account_delete_disabled: flag,
    show_newsletter_field: flag,
    one_screen_onboarding_slides: flag,
    /**
     * These boxes replace the one for the terms and the privacy policy, so link to both. Customers must tick all of them. For optional
     * consent, such as to advertising, use a question of the type "bool".
     */
    tos_checkboxes: listOf(recordOf({ description: text })),
    tos_modal_double_checkbox: flag,
    current_tos_version: number,
    require_email_verification: flag,
    enable_account_merging: flag,
    /** Asks for the customer's country, unless `defaultCountryCode` in `configuration.ts` is set. */
    setup_screen: recordOf({
      enabled: flag,
      residence_country: flag,
      guess_country: flag,
      /** Milliseconds that the app waits for a guess of the customer's country. */
      guess_country_timeout: number,
      allowed_country_codes: listOf(countryCode),
      /** `locales` are all languages that visitors can choose in this country. The first one is the default. */
      countries_config: byCountry(recordOf({ locales: listOf(text), brivola_user_group_id: textOrNumber })),
      show_footer_text: flag,
    }),
    check_for_different_server_language_enabled: flag,
    /** `timeout` is in milliseconds. */
    offline_mode_settings: recordOf({ enabled: flag, timeout: number, shortcut_id: text }),
    /** Ignored if `navigation` has this setting, too. */
    hidden_shortcuts: anyRecord,
    user_required_shortcuts: listOf(text),
  }),
  application: recordOf({
    /** Blocks all builds except those on the `blacklist`. It must contain numbers: "17" is ignored. */
    maintenance_mode: recordOf({ enabled: flag, blacklist: recordOf(byPlatform(listOf(exactNumber))) }),
    /**
     * The lowest build number that customers may use (`code` in `build/version.json`), as a number. `condition` is "always",
     * "logged_in" or "logged_out".
     */
    required_version: recordOf({ enabled: flag, condition: text, ...byPlatform(exactNumber) }),
    migration_screen_config: recordOf({
      enabled: flag,
      default_link: recordOf(byPlatform(text)),
      translations: recordOf({ title: text, description: text, buttonText: text }),
    }),
    disable_uppercase_page_titles: flag,
    /** Only for configured account screens. Others use the settings with the same names in `app.ts`. */
    show_promo_codes: flag,
    enable_password_reset: flag,
    playstore_url: text,
    appstore_url: text,
    onboarding_slides: listOf(slide),
    available_country_codes: listOf(countryCode),
    number_locale_formatting: flag,
    disable_font_scaling: flag,
    max_font_size_multiplier: number,
    /** A service that resizes pictures, such as `https://host/?url={{url}}&width={{width}}&height={{height}}`. */
    resize_image_source_format_string: text,
    enable_fast_image: flag,
    disable_internal_link_handling: flag,
    html_links_underline: flag,
    send_device_metadata: flag,
    hide_dashboard_fab_menu: flag,
    require_camera_permission_for_dashboard: flag,
    /** Default settings for web pages in the app. Only the first entry is used. */
    default_webview_settings: listOf(recordOf({ settings: webPageSettings })),
  }),
  navigation: recordOf({
    /** The shortcuts to hide. Keys are the shortcuts' ids. Any value hides the shortcut, even false. */
    hidden_shortcuts: anyRecord,
    tab_styles: listOf(anyRecord),
    tab_badges_enabled: flag,
    /** The lists replace the single components below, even if they are empty. */
    navigation_bar_left_components: listOf(barItem),
    navigation_bar_right_components: listOf(barItem),
    navigation_bar_left_component: barItem,
    navigation_bar_right_component: barItem,
    screens: mapOf(screen),
  }),
  facebook: recordOf({ enable_direct_api_access: flag, show_user_generated_content: flag }),
  locations: recordOf({
    show_bounties: flag,
    marker_image: text,
    selected_marker_image: text,
    favourite_location_cuf_key: text,
    places_list_screen_explanation: text,
  }),
  loyalty: recordOf({
    point_name_singular: text,
    point_name_plural: text,
    loyalty_component_order: listOf(either(text, recordOf({ name: text, props: anyRecord }))),
    disable_feature_slider: flag,
    hide_user_profile_status: flag,
    help_section_json: recordOf({
      header: text,
      lines: listOf(recordOf({ id: textOrNumber, points: textOrNumber, description: text })),
      footer: text,
    }),
    show_activity_feed: flag,
    account_edit_screen_name: text,
    show_language_selector: flag,
    /** Points that customers get for filling in their profile. Keys are "birthday" and "address". */
    attribute_points: mapOf(number),
    coupon: recordOf({ enabled: flag, manual_code_entry: flag }),
    rksv: recordOf({ enabled: flag, invoice_fallback_enabled: flag }),
    /**
     * Regular expression that recognises a scanned code as an Austrian receipt. It replaces the usual check (14 parts between `_`),
     * so it must also match older receipts.
     */
    preprocess_regex: text,
    /**
     * Regular expressions that recognise a scanned code as a coupon. The first group is the coupon's code: `^(NEW-\d+)$`. They
     * replace the usual check for links such as `https://host/a/b/c/CODE/`, so add one for older coupons.
     */
    coupon_regex_patterns: listOf(text),
    one_button_qr_code_scan: flag,
    /** Adds the customer's token to links. Promo codes' links have it even if this is off, unless the whitelist is empty. */
    link_token_enabled: flag,
    link_token_name: text,
    /**
     * Regular expressions for web pages that may receive the customer's token. Avoid nested repetition, as in `([a-z]+\.?)+`:
     * with a long address, it would freeze the app.
     */
    link_token_whitelist: either(text, listOf(text)),
    location_point_pool_enabled: flag,
    bounty_details_sticky_footer_layout: flag,
    favourite_rewards: flag,
    bounty_list_screen_explanation: text,
    contest_list_screen_explanation: text,
    /**
     * Customers redeem rewards at once. They choose neither the shop, a variation nor a quantity, and get no voucher. Write a
     * `bounty_redeem_alert_text` for each reward, because the default text promises a countdown.
     */
    skip_redeem_in_shop_bounty_screen: flag,
    /** `friend_invite_enabled` adds the invite code to the link. Only then does the text promise `invitee_accept_points`. */
    share_rewards: recordOf({ enabled: flag, friend_invite_enabled: flag }),
    enable_reward_quantities: flag,
    /** Id of the category that contains the places where customers can get their rewards. */
    reward_redeem_location_category: textOrNumber,
    redeem_voucher_later: flag,
    redeem_voucher_hide_barcode_text: flag,
    /**
     * The default is "CODE39". It is wide: with more than about 10 characters, the bars may be too thin on small phones. "CODE128"
     * needs half the width for numbers.
     */
    redeem_voucher_barcode_type: text,
    /** Adds a barcode with the customer's number to vouchers. */
    show_customer_id_as_ean39: flag,
    /** Adds a barcode with the reward's `condition_id`, unless the one with the customer's number is shown. */
    show_condition_id_as_ean39: flag,
    promo_code_template_string: text,
  }),
  receipt: recordOf({
    take_invoice_photo: flag,
    choose_invoice_from_library: flag,
    /**
     * Asks customers whether they want to keep a photo of their receipt. They only find it again if the menu has an entry with
     * `tarvik.invoice.ReceiptArchiveListScreen`.
     */
    enable_receipt_archive: flag,
    hide_invoice_focus_frame: flag,
    ask_for_product_count: flag,
    allow_resubmission: flag,
    show_receipt_status: flag,
    enable_favourite_receipts: flag,
    show_digital_receipt_list: flag,
  }),
  /**
   * Settings for inviting friends. If the server doesn't send this group, customers can't invite anyone. The app only shows the
   * numbers. The server must apply them.
   */
  'friend-invites': recordOf({
    invite_url: text,
    /** Points for the friend who was invited. */
    invitee_accept_points: number,
    /** Points for the customer who has invited the friend. */
    inviter_accept_points: number,
    /** Customers can only redeem a friend's code in the first days after their registration. This is the number of days. */
    redeem_timeout: number,
    /** A picture that is shown instead of the QR code. */
    app_invite_image_url: text,
    hide_raw_code_component: flag,
  }),
  u2u_transfer: recordOf({
    send_points: recordOf({ minimum_amount: number, minimum_points_left: number, success_image: text }),
  }),
  'loyalty-card': recordOf({ definition: card, customer_id_format_string: text, fetch_loyalty_customer_card: flag }),
  firebase: recordOf({
    enable_custom_permission_dialogue: flag,
    push_permission: recordOf({
      ask_again_after_value: number,
      ask_again_after_unit: oneOf('minutes', 'hours', 'days', 'weeks', 'months', 'years', 'hour', 'day', 'week', 'month', 'year'),
    }),
    enable_deferred_deep_link_handling: flag,
    enable_message_logs: flag,
  }),
  'user-ratings': recordOf({
    rating_scale: listOf(recordOf({}, { title: text, value: number })),
    rating_points: number,
  }),
  'appstore-ratings': recordOf({ prompt_after_reward_redeem: flag }),
  /** The classic home screen always promises 10 points, whatever `points` says. */
  instagram: recordOf({ enabled_for_app: flag, points: number, page_name: text }),
  'app-assets': recordOf({ icons: mapOf(text), images: mapOf(text) }),
  'digital-wallet': anyRecord,
  'fraud-detection': recordOf({
    send_app_device_id: flag,
    play_integrity: recordOf({ enabled: flag }),
    send_installed_apps_count: flag,
    send_cache_and_storage_timestamps: flag,
    send_device_id_hash: flag,
  }),
  'tarvik.adjust': recordOf({ send_adid: flag, send_idfa: flag, send_google_adid: flag }),
}

export type ServerGroup = keyof typeof groups
export type ServerSettings = { [Group in ServerGroup]: ValueOf<(typeof groups)[Group]> }
export type AuthSettings = ServerSettings['auth']
export type CustomLoginSettings = ValueOf<typeof customLogin>
export type ScreenConfiguration = ValueOf<typeof screen>
export type CardDefinition = ValueOf<typeof card>
export type CardElement = ValueOf<typeof cardElement>
export type Condition = ValueOf<typeof condition>
export type Validators = ValueOf<typeof validators>
export type FieldSettings = ValueOf<typeof field>

const readers = Object.fromEntries(Object.entries(groups).map(([name, read]) => [name, cachedReader<AnyValue>(name, read)]))

/** Reads a group of the server's settings. Returns undefined if the group is missing. */
export function readServerGroup<Group extends ServerGroup>(group: Group, value: unknown): ServerSettings[Group] | undefined {
  const read = readers[group]
  if (!read) warnDevelopers(`The settings group "${group}" is ignored: platform/settings/server.ts doesn't define it.`)
  return read?.(value)
}
