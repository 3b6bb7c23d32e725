import { cardLogin } from '../dev/api/features/controls/cardLogin'
import { documentWithTabs, entry, themePicker, withSettings } from './clientDocument'

/** What a client sets otherwise than the sample client. */
interface Client {
  /** Server settings of the group "auth". */
  auth?: object
  /** Screens of his own. */
  screens?: object
  /** What his configuration says to the login. */
  configuration?: { providers?: object; signupEnabled?: boolean | null }
  /** In place of the sample client's own fields. */
  ownFields?: object[]
}

const noProviders = { enable_facebook_login: false, google_login: null, apple_login: null }
const fortyFields = Array.from({ length: 40 }, (_, index) => ({
  key: `answer-${index + 1}`,
  name: `Frage ${index + 1}`,
  type: 'text',
  required: true,
  metadata: {},
}))

/** Clients whose customers come in by another way, or are asked for other things. */
export const clients = {
  emailOnly: { auth: { ...noProviders, enable_firebase_phone_auth: false, otpConfig: { enabled: false } } },
  phoneOnly: { auth: { ...noProviders, current_tos_version: 3 }, configuration: { providers: { email: { enabled: false } } } },
  codeFirst: { auth: { ...noProviders, otpConfig: { enabled: true } } },
  ownFirstScreen: {
    screens: {
      login_screen_0: {
        components: [
          {
            name: 'Button',
            props: {
              text: 'Zur Anmeldung',
              actionType: 'NAVIGATE_TO_MODAL',
              actionData: { screen: 'tarvik.auth.GenericAuthScreen', params: { configurationKey: 'login_screen_1' } },
            },
          },
        ],
      },
    },
  },
  fortyFields: { ownFields: fortyFields },
  cardLogin,
  closedRegistration: { configuration: { signupEnabled: false } },
  threeConsents: {
    auth: {
      tos_checkboxes: [
        { description: 'Ich bin über 16 und nehme am Club teil.' },
        { description: 'Ihr dürft meine Einkäufe auswerten.' },
        { description: 'Ich habe die <a href="https://dorva.example/privacy">Datenschutzerklärung</a> gelesen.' },
      ],
    },
  },
} satisfies Record<string, Client>

const signOut = entry('Abmelden', 'brivola.theme.ThemePickerScreen', { action: 'tarvik.auth.logoutAction' })

/** What the development server starts with for this client. His own fields come by `page.route`. */
export function serverOf({ auth = {}, screens = {}, configuration = {} }: Client) {
  const document = withSettings(documentWithTabs([themePicker(), signOut]), 'tarvik.auth', configuration)
  return { document, settings: { auth, navigation: { screens } } }
}
