import { type CustomField, customFields } from '../../dev/api/features/accounts/customFields'
import { about } from '../../dev/api/features/pages'
import { appSettings, settings } from '../../dev/api/features/settings/settings'
import type { World } from '../../dev/api/server/world'
import client from './client.json'

/** The tab with the customer's card. `dev/api/features/settings/screens.ts` has an example of each component. */
const home = {
  components: [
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
        // Otherwise, the card would be hidden while the app is offline.
        offlineModeCapable: true,
        // White in both themes, so that scanners at the till can read the card.
        style: { flexDirection: 'column', marginHorizontal: 15, paddingVertical: 20, borderRadius: 16, backgroundColor: 'white' },
        children: [{ id: 'card', name: 'VrelmontCustomerCard', props: { isOnGenericScreen: true } }],
      },
    },
    { id: 'code', name: 'RowComponent', props: { style: { padding: 15 }, children: [{ id: 'code.field', name: 'CouponCode' }] } },
  ],
}

/** Elements of the card, with positions in percent. Add `background_image` beside `elements` for a picture behind them. */
const face = {
  elements: [
    { key: 'customer_id', type: 'qr_code', position: { x: 28, y: 2, width: 44, height: 74 } },
    { key: 'customer_id', type: 'text', position: { x: 10, y: 86, width: 80, height: 14 }, style: { textAlign: 'center' } },
  ],
}

/**
 * The client's own questions. The registration asks those with `required` or `ask_after_login`. Don't set `required` for a switch
 * that customers may leave off: it would look compulsory.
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

/** Changes the sample data for the development server. Later, configure the same settings on the client's own server. */
export function change(world: World) {
  customFields.of(world).splice(0, Infinity, ...questions)
  Object.assign(about.of(world), {
    name: client.name,
    image: undefined,
    info: { de: '<p>Wer wir sind, und was es bei uns gibt.</p>', en: '<p>Who we are, and what we have for you.</p>' },
    ...{ facebook: '', instagram: '' },
  })

  const app = appSettings.of(world)
  // Shown above the login. Loaded from `pictures/`.
  app.pictures = [{ image: '/media/pictures/icon.png' }]
  // The sample client congratulates with an animated star. An empty string selects the app's default picture instead.
  app.congrats_animation = ''

  const all = settings.of(world)
  all.navigation.screens = { ...all.navigation.screens, home }
  all['loyalty-card'].definition = { front: face }
  // The pins on the map. `npm run pictures` draws them in the client's colour.
  Object.assign(all.locations, {
    marker_image: '/media/pictures/pin.png',
    selected_marker_image: '/media/pictures/pin-selected.png',
  })
  // Either one word for all languages, or one per language, including German.
  all.loyalty.point_name_singular = { de: 'Punkt', en: 'Point' }
  all.loyalty.point_name_plural = { de: 'Punkte', en: 'Points' }
  // Shows titles as written, instead of in capitals.
  all.application.disable_uppercase_page_titles = true
  // Underlines links, so that they differ from bold words.
  all.application.html_links_underline = true

  // Customers sign in by email. Other methods need an account with their provider: see `docs/services.md`.
  Object.assign(all.auth, {
    enable_firebase_phone_auth: false,
    enable_facebook_login: false,
    google_login: { enabled_android: false, enabled_ios: false },
    apple_login: { enabled: false },
  })
  // Registration doesn't ask for the city. Customers can add it in their profile.
  all.auth.attributes.city.required = false
  // Otherwise, customers could enter the number of somebody else's card.
  all.auth.attributes.customer_id.editable = false

  // App stores don't allow a question before their rating dialog.
  all['appstore-ratings'].prompt_after_reward_redeem = false
  // App stores don't allow user posts that can't be reported.
  all.facebook.show_user_generated_content = false
  // App stores don't allow points for ratings or posts.
  all['user-ratings'].rating_points = 0
  all.instagram = { enabled_for_app: false }
  app.facebook_posting_points = 0
}
