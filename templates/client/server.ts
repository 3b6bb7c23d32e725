import { type CustomField, customFields } from '../../dev/api/features/accounts/customFields'
import { about } from '../../dev/api/features/pages'
import { appSettings as sampleAppSettings, settings as sampleSettings } from '../../dev/api/features/settings/settings'
import type { World } from '../../dev/api/server/world'
import client from './client.json'

/** The tab with the customer's card. `dev/api/features/settings/screens.ts` has an example of each component. */
const home = {
  components: [
    // Only appears without a connection, which hides everything else except the card.
    {
      id: 'offline',
      name: 'OfflineNotice',
      props: {
        title: { de: 'Keine Internetverbindung', en: 'No internet connection' },
        message: {
          de: 'Die Karte gilt trotzdem. Alles andere erscheint, sobald es wieder eine Verbindung gibt.',
          en: 'The card is still valid. Everything else appears once there is a connection.',
        },
      },
    },
    {
      id: 'greeting',
      name: 'GenericProfileComponent',
      props: {
        withProfilePicture: true,
        action: { screen: 'tarvik.loyalty.GenericScreen', props: { configurationKey: 'account_screen' } },
        style: { container: { padding: 15 }, pointsText: { fontWeight: 'bold' } },
      },
    },
    {
      id: 'card.ground',
      name: 'RowComponent',
      props: {
        // White in both themes, so that scanners at the till can read the card.
        style: { flexDirection: 'column', marginHorizontal: 15, paddingVertical: 20, borderRadius: 16, backgroundColor: 'white' },
        children: [{ id: 'card', name: 'VrelmontCustomerCard', props: { isOnGenericScreen: true } }],
      },
    },
    // Tips. The one for a friend's invitation code comes first, because customers can only redeem it in their first days.
    {
      id: 'tips',
      name: 'FeatureSlider',
      props: {
        features: [{ type: 'friend-invite-code' }, { type: 'notification' }, { type: 'signup' }],
        horizontalOffset: 15,
        // The room below the button is for the slider's dots.
        style: { container: { marginTop: 15 }, slideContainer: { paddingBottom: 29 }, slideDescription: { marginRight: 40 } },
      },
    },
    { id: 'code', name: 'RowComponent', props: { style: { padding: 15 }, children: [{ id: 'code.field', name: 'CouponCode' }] } },
    // Shows `explanation`.
    {
      id: 'help',
      name: 'RowComponent',
      props: { style: { flexDirection: 'column', paddingHorizontal: 15 }, children: [{ id: 'help.text', name: 'HelpSection' }] },
    },
  ],
}

/**
 * Elements of the card, with positions in percent. A QR code is as wide as its `height`. A `barcode` needs almost the whole width,
 * such as `x: 4, y: 10, width: 92, height: 50`. To remove its frame, add `style: { container: { borderWidth: 0 } }` beside `type`.
 * Its format is CODE128, which most scanners can read. For another one, add `barcode_format: 'CODE39'` there.
 *
 * A `text` with a `value`, such as `value: '10 % im Restaurant'`, is the same for all customers. Staff can also read it without a
 * connection.
 *
 * Add `background_image` beside `elements` for a picture behind them. It must be 5:3, and white behind the code. Otherwise, the
 * till can't read the card.
 *
 * If a button opens the card (`LoyaltyCardComponent`), give it the prop `offlineModeCapable: true`, so that it also works without a
 * connection. In the card, add `orientation: 'portrait'`, and change the positions to `x: 15, y: 20, width: 70, height: 42` (QR
 * code) and `x: 10, y: 68, width: 80, height: 8` (number).
 */
const face = {
  elements: [
    { key: 'customer_id', type: 'qr_code', position: { x: 28, y: 2, width: 44, height: 74 } },
    { key: 'customer_id', type: 'text', position: { x: 10, y: 86, width: 80, height: 14 }, style: { textAlign: 'center' } },
  ],
}

/** Says what the customer card is for. */
const explanation = {
  de: '<p>Beim Bezahlen die Kundenkarte zeigen, {{pointNamePlural}} sammeln und Prämien aussuchen.</p>',
  en: '<p>Show your customer card when you pay, collect {{pointNamePlural}}, and choose your rewards.</p>',
}

/**
 * The client's own questions. The registration asks those with `required` or `ask_after_login`. Don't set `required` for a switch
 * that customers may leave off: it would look compulsory. To make them turn it on, such as "I am over 18", also add
 * `validators: { enabled: true, regex: '^true$', error_message: … }`.
 */
const questions: CustomField[] = [
  {
    key: 'newsletter',
    type: 'bool',
    name: { de: 'Newsletter per E-Mail', en: 'Newsletter by email' },
    required: false,
    ask_after_login: true,
    editable: true,
    // "My account" already has a switch for the newsletter.
    show_in_app: false,
    metadata: { default: false },
  },
]

/** The address of a page in the app's language, which may differ from the phone's. */
const page = (name: string) => ({ de: `/pages/${name}.html?lang=de`, en: `/pages/${name}.html?lang=en` })

/** Changes the sample data for the development server. Later, configure the same settings on the client's own server. */
export function change(world: World) {
  const settings = sampleSettings.of(world)
  const appSettings = sampleAppSettings.of(world)

  customFields.set(world, questions)
  Object.assign(about.of(world), {
    name: client.name,
    image: undefined,
    web: undefined,
    info: {
      de: '<p><strong>Diese Angaben sind Platzhalter.</strong></p>',
      en: '<p><strong>These details are placeholders.</strong></p>',
    },
    hours: { de: '<p>Mo bis Fr 8 bis 18 Uhr</p>', en: '<p>Mon to Fri 8 a.m. to 6 p.m.</p>' },
    location: { latitude: '48.2085', longitude: '16.3727', formattedAddress: 'Stephansplatz 1, 1010 Wien' },
    phone: '+43 1 5550100',
    mail: `hallo@${client.build.clientSlug}.example`,
    ...{ facebook: '', instagram: '' },
  })

  // Either one word for all languages, or one per language, including German.
  settings.loyalty.point_name_singular = { de: 'Punkt', en: 'Point' }
  settings.loyalty.point_name_plural = { de: 'Punkte', en: 'Points' }
  // Shown above the rewards, which visitors see first.
  settings.loyalty.bounty_list_screen_explanation = explanation
  // Shown below the card. To say what earns how many points, add `lines`, such as
  // `{ id: 1, points: 1, description: { de: 'je Euro', en: 'for each euro' } }`.
  settings.loyalty.help_section_json = { header: explanation, lines: [], footer: '' }
  Object.assign(settings.navigation.screens, { home })
  settings['loyalty-card'].definition = { front: face }
  // The barcode on vouchers contains the reward's `condition_id`, its number in the till, instead of the customer's number.
  settings.loyalty.show_customer_id_as_ean39 = false
  settings.loyalty.show_condition_id_as_ean39 = true
  // Lets customers close a voucher to show their card. Its time runs on.
  settings.loyalty.redeem_voucher_later = true
  // `npm run pictures` draws these pins for the map, in the colour of the app's icon.
  settings.locations.marker_image = '/media/pictures/pin.png'
  settings.locations.selected_marker_image = '/media/pictures/pin-selected.png'
  // Shown above the login. Loaded from `pictures/`.
  appSettings.pictures = [{ image: '/media/pictures/icon.png' }]
  // The sample client congratulates with an animated star. An empty string selects the app's default picture instead.
  appSettings.congrats_animation = ''
  // The usual icon for rewards and prize draws is a shopping cart, which looks like an order.
  const gift = '/media/icons/gift.png'
  Object.assign(settings['app-assets'].icons, { redeem_bounty: gift, contest_participate: gift })
  // Shows titles as written, instead of in capitals.
  settings.application.disable_uppercase_page_titles = true
  // Underlines links, so that they differ from bold words.
  settings.application.html_links_underline = true

  Object.assign(settings.auth, {
    terms_file: page('terms'),
    privacy_policy_file: page('privacy'),
    accessibility_statement_file: page('accessibility'),
  })
  // Customers sign in by email. Other methods need an account with their provider: see `docs/services.md`.
  Object.assign(settings.auth, {
    enable_firebase_phone_auth: false,
    enable_facebook_login: false,
    google_login: { enabled_android: false, enabled_ios: false },
    apple_login: { enabled: false },
  })
  // Otherwise, new customers can't show their card at the till until they have opened the link in an email.
  settings.auth.require_email_verification = false
  // Without a connection, the app opens this tab of `shortcuts.ts`, because the customer card works there, too. After a slow start,
  // it asks customers whether they want to go on without one. For an app without a card, set `enabled` to `false`.
  settings.auth.offline_mode_settings = { enabled: true, shortcut_id: 'club' }
  // Registration doesn't ask for the city. Customers can add it in their profile.
  settings.auth.attributes.city.required = false
  // Otherwise, customers could enter the number of somebody else's card.
  settings.auth.attributes.customer_id.editable = false

  // Few clients have digital receipts, or keep photos of receipts for their customers.
  Object.assign(settings.receipt, { show_digital_receipt_list: false, enable_receipt_archive: false })
  // Customers see their saved reward in a `FavouriteReward`. This `home` has none.
  settings.loyalty.favourite_rewards = false
  // The sample client gives points for the birthday and the address.
  settings.loyalty.attribute_points = {}

  // App stores don't allow a question before their rating dialog.
  settings['appstore-ratings'].prompt_after_reward_redeem = false
  // App stores don't allow user posts that can't be reported.
  settings.facebook.show_user_generated_content = false
  // App stores don't allow points for ratings or posts.
  settings['user-ratings'].rating_points = 0
  settings.instagram = { enabled_for_app: false }
  appSettings.facebook_posting_points = 0
}
