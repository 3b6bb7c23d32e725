import { about } from '../../dev/api/features/pages'
import { appSettings, settings } from '../../dev/api/features/settings/settings'
import type { World } from '../../dev/api/server/world'
import client from './client.json'

/** The first tab. `dev/api/features/settings/screens.ts` has an example of each component. */
const home = {
  components: [
    {
      id: 'greeting',
      name: 'GenericProfileComponent',
      props: { withProfilePicture: true, style: { container: { padding: 15 }, pointsText: { fontWeight: 'bold' } } },
    },
    { id: 'rewards', name: 'BountyList', props: { numberOfItems: 5 } },
    { id: 'code', name: 'RowComponent', props: { style: { padding: 15 }, children: [{ id: 'code.field', name: 'CouponCode' }] } },
  ],
}

/** The second tab: the card on a white ground, which tills can read in any light. */
const card = {
  components: [
    {
      id: 'card.ground',
      name: 'RowComponent',
      props: {
        style: { flexDirection: 'column', margin: 15, paddingVertical: 20, borderRadius: 16, backgroundColor: 'white' },
        children: [{ id: 'card', name: 'VrelmontCustomerCard', props: { isOnGenericScreen: true } }],
      },
    },
  ],
}

/** What stands on the card, in per cent of it. `background_image` beside `elements` lays a picture below. */
const face = {
  elements: [
    { key: 'customer_id', type: 'qr_code', position: { x: 28, y: 2, width: 44, height: 74 } },
    { key: 'customer_id', type: 'text', position: { x: 10, y: 86, width: 80, height: 14 }, style: { textAlign: 'center' } },
  ],
}

/** What the client's server says otherwise than the sample's: here for the development server, later in his own. */
export function change(world: World) {
  const app = appSettings.of(world)
  app.client_name = client.name
  // Above the login, from `pictures/`.
  app.pictures = [{ image: '/media/pictures/icon.png' }]
  // In place of the sample's star the app's own pictures.
  app.congrats_animation = ''
  Object.assign(about.of(world), {
    name: client.name,
    image: undefined,
    info: { de: '<p>Wer wir sind, und was es bei uns gibt.</p>', en: '<p>Who we are, and what we have for you.</p>' },
    ...{ facebook: '', instagram: '' },
  })
  const all = settings.of(world)
  // Titles as they are written, not in capitals.
  all.application.disable_uppercase_page_titles = true
  // Links in texts can be told from bold words.
  all.application.html_links_underline = true
  // Customers sign in by e-mail. Further ways need an account with their makers: see "Phones" in the project's README.
  Object.assign(all.auth, {
    enable_firebase_phone_auth: false,
    enable_facebook_login: false,
    google_login: { enabled_android: false, enabled_ios: false },
    apple_login: { enabled: false },
  })
  // Both stores refuse the question that comes before theirs, and posts of strangers that nobody can report.
  all['appstore-ratings'].prompt_after_reward_redeem = false
  all.facebook.show_user_generated_content = false
  // The registration asks for what is required, the profile for all of it: the name, birthday, gender, phone, city and so on.
  all.auth.attributes.city.required = false
  // One word for all languages, or one for each, German among them.
  all.loyalty.point_name_singular = { de: 'Punkt', en: 'Point' }
  all.loyalty.point_name_plural = { de: 'Punkte', en: 'Points' }
  all.navigation.screens = { ...all.navigation.screens, home, card }
  all['loyalty-card'].definition = { front: face }
}
