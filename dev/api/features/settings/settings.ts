import { client } from '../../../../app/build/client'
import { mergePatch } from '../../server/mergePatch'
import { sampleData } from '../../server/sampleData'
import type { World } from '../../server/world'
import { screens } from './screens'

const { clientSlug } = client.build
const shown = { editable: true, show_in_app: true }

/** The client's settings by group. Every feature is on, except those that block the whole app. */
const sampleSettings: Record<string, any> = {
  auth: {
    attributes: {
      name: { required: true, ...shown },
      email: shown,
      gender: shown,
      birthday: shown,
      phone: shown,
      customer_id: shown,
      street: shown,
      street_number: shown,
      city: { required: true, ...shown },
      city_code: shown,
      state: shown,
      country: shown,
    },
    user_verification_field_required: true,
    current_tos_version: 2,
    require_email_verification: true,
    enable_account_merging: true,
    enable_facebook_login: true,
    google_login: { enabled_android: true, enabled_ios: true, web_client_id: 'dev' },
    apple_login: { enabled: true },
    enable_firebase_phone_auth: true,
    otpConfig: { enabled: true },
    show_newsletter_field: true,
    terms_file: '/pages/terms.html',
    privacy_policy_file: '/pages/privacy.html',
    accessibility_statement_file: '/pages/accessibility.html',
  },
  application: { show_promo_codes: true, enable_password_reset: true },
  navigation: { tab_badges_enabled: true, screens },
  facebook: { show_user_generated_content: true },
  loyalty: {
    // The most frequent actions come before the rewards.
    loyalty_component_order: [
      'userProfile',
      { name: 'featureSlider', props: { style: { container: { marginVertical: 8 } } } },
      'loyaltyCard',
      'customLoyaltyComponent',
      'invoiceRksvScan',
      'couponScan',
      'manualCouponEntry',
      'friendInvite',
      'instagramPosting',
      'qrCodeLinkScan',
      'smGutter',
      'bountyList',
      'smGutter',
      'contestList',
      'helpSection',
      'pointsExpiryScreen',
      'activityFeed',
    ],
    point_name_singular: { de: 'Stern', en: 'Star' },
    point_name_plural: { de: 'Sterne', en: 'Stars' },
    coupon: { enabled: true, manual_code_entry: true },
    rksv: { enabled: true },
    show_activity_feed: true,
    show_language_selector: client.languages.length > 1,
    favourite_rewards: true,
    share_rewards: { enabled: true, friend_invite_enabled: true },
    attribute_points: { birthday: 50, address: 50 },
    show_customer_id_as_ean39: true,
    link_token_enabled: true,
    link_token_whitelist: `https://${clientSlug}\\.example/`,
    help_section_json: {
      header: { de: '<p>So sammelst du {{pointNamePlural}}:</p>', en: '<p>How to collect {{pointNamePlural}}:</p>' },
      lines: [
        { id: 1, points: 1, description: { de: 'je Euro auf deiner Rechnung', en: 'for each euro on your receipt' } },
        { id: 2, points: 20, description: { de: 'für jede angenommene Einladung', en: 'for every invitation accepted' } },
        { id: 3, points: 50, description: { de: 'wenn wir deinen Geburtstag kennen', en: 'when we know your birthday' } },
      ],
      footer: '',
    },
  },
  receipt: {
    take_invoice_photo: true,
    choose_invoice_from_library: true,
    show_digital_receipt_list: true,
    enable_receipt_archive: true,
    ask_for_product_count: true,
    allow_resubmission: true,
    enable_favourite_receipts: true,
  },
  'friend-invites': {
    invite_url: `/app/${clientSlug}/`,
    inviter_accept_points: 20,
    invitee_accept_points: 10,
    redeem_timeout: 7,
  },
  u2u_transfer: { send_points: { minimum_amount: 5, minimum_points_left: 10 } },
  'app-assets': { icons: { can_redeem_bounty: '/media/icons/tick.png', sms_login: '/media/icons/comment.png' } },
  'loyalty-card': {
    fetch_loyalty_customer_card: true,
    definition: {
      front: {
        background_image: '/media/card.png',
        orientation: 'portrait',
        elements: [
          {
            key: 'name',
            type: 'text',
            position: { x: 8, y: 21, width: 84, height: 8 },
            style: { color: '#FBF5E6', fontSize: 18, lineHeight: 24, fontWeight: 'bold', textAlign: 'center' },
          },
          { key: 'customer_id', type: 'qr_code', position: { x: 19, y: 36, width: 62, height: 39 } },
          {
            key: 'customer_id',
            type: 'text',
            position: { x: 13, y: 80, width: 74, height: 7 },
            style: { color: '#3B2821', fontSize: 18, lineHeight: 24, letterSpacing: 2, textAlign: 'center' },
          },
        ],
      },
      back: {
        enabled: true,
        background_image: '/media/card-back.png',
        elements: [
          {
            key: 'customer_id',
            type: 'barcode',
            position: { x: 6, y: 35, width: 88, height: 16 },
            style: { container: { borderWidth: 0 } },
          },
          {
            key: 'customer_id',
            type: 'text',
            position: { x: 6, y: 55, width: 88, height: 5 },
            style: { color: '#3B2821', fontSize: 16, lineHeight: 20, letterSpacing: 2, textAlign: 'center' },
          },
        ],
      },
    },
  },
  'user-ratings': { rating_points: 10 },
  'appstore-ratings': { prompt_after_reward_redeem: true },
  locations: { show_bounties: true },
  instagram: { enabled_for_app: true, points: 15, page_name: 'dorva.kaffee' },
}

const sampleAppSettings: Record<string, any> = {
  client_name: client.name,
  client_slug: clientSlug,
  terms_of_use_url: '/pages/terms.html',
  privacy_policy_url: '/pages/privacy.html',
  password_reset_url: '/pages/password.html',
  login_text: {
    de: '<h2>Schön, dass du da bist!</h2><p>Sammle {{pointNamePlural}} und löse sie gegen kleine Freuden ein.</p>',
    en: '<h2>Good to see you!</h2><p>Collect {{pointNamePlural}} and trade them for little treats.</p>',
  },
  login_show_slider: true,
  // With this size, there is enough space for four sign-in methods.
  login_slider_size: 'large-portrait',
  pictures: [{ image: '/media/welcome-1.jpg' }, { image: '/media/welcome-2.jpg' }, { image: '/media/welcome-3.jpg' }],
  enable_profile_picture: true,
  enable_password_reset: true,
  show_promo_codes: true,
  show_activity_feed: true,
  coupon_enabled: true,
  rksv_enabled: true,
  manual_code_entry: true,
  allow_checkins: true,
  bounty_redeem_countdown_minutes: 5,
  bounty_redeem_countdown_seconds: 0,
  facebook_posting_points: 10,
  congrats_animation: '/media/congrats.json',
  rating_animation: '/media/rating.json',
}

export const settings = sampleData<Record<string, any>>(options => mergePatch(sampleSettings, options.settings ?? {}))

/** Settings that differ in some countries, such as the terms. Keys are country codes, values are merge patches. */
export const countrySettings = sampleData<Record<string, Record<string, any>>>(() => ({}))

/** Returns the settings for a country. If the customer hasn't chosen one yet, these are the settings without its changes. */
export const settingsIn = (world: World, country = ''): Record<string, any> =>
  mergePatch(settings.of(world), countrySettings.of(world)[country] ?? {})

/** Returns the client's names for points. */
export function pointNamesOf(world: World) {
  const { point_name_singular, point_name_plural } = settings.of(world).loyalty ?? {}
  // The defaults are the app's own.
  return {
    Singular: point_name_singular || { de: 'Punkt', en: 'Point' },
    Plural: point_name_plural || { de: 'Punkte', en: 'Points' },
  }
}

export const appSettings = sampleData<Record<string, any>>(options => mergePatch(sampleAppSettings, options.appSettings ?? {}))
