import { cardLogin } from '../dev/api/features/controls/cardLogin'
import { documentWithTabs, entry, themePicker, withSettings } from './clientDocument'

/** Settings that differ from the sample client's. */
interface Client {
  /** Server settings of the group "auth". */
  auth?: object
  /** Custom screens, by name. */
  screens?: object
  /** Settings of the login in the client's configuration document. */
  configuration?: { providers?: object | null; signupEnabled?: boolean | null }
  /** Custom profile fields. They replace the sample client's. */
  customFields?: object[]
}

const noProviders = { enable_facebook_login: false, google_login: null, apple_login: null }
const fortyFields = Array.from({ length: 40 }, (_, index) => ({
  key: `answer-${index + 1}`,
  name: `Frage ${index + 1}`,
  type: 'text',
  required: true,
  metadata: {},
}))

const part = (name: string, props: object) => ({ name, props })
/** Makes a registration step that asks for these fields, as clients describe it in their settings. */
export const customStep = (button: object | undefined, ...names: string[]) => ({
  components: [
    ...names.map(name =>
      part('VisibilityControl', {
        name,
        children: [
          part('FieldControl', {
            name,
            isUserField: true,
            settings: { required: true },
            children: [{ ...part('TextInput', {}), id: `custom.input.${name}` }],
          }),
        ],
      }),
    ),
    ...(button ? [part('FormButton', { text: 'Weiter', ...button })] : []),
  ],
})
/** Replaces a field of a step with an input whose text isn't sent to the server. */
export const withUnlinkedInput = (name: string, { components }: ReturnType<typeof customStep>) => ({
  components: components.map(each =>
    'name' in each.props && each.props.name === name ? part('TextInput', { name, testID: `custom.input.${name}` }) : each,
  ),
})
const toLogin = {
  text: 'Zur Anmeldung',
  actionType: 'NAVIGATE_TO_MODAL',
  actionData: { screen: 'tarvik.auth.GenericAuthScreen', params: { configurationKey: 'login_screen_1' } },
}
const customFirstScreen = { components: [part('Button', toLogin)] }

const fields = (...keys: string[]) => [{ groups: [{ attributes: keys.map(key => ({ key })) }] }]
const rule = { enabled: true, regex: '^(north|south)$', error_message: 'Nord oder Süd?' }
const clubs = [
  { title: 'Nord', value: 'north' },
  { title: 'Süd', value: 'south' },
]

/** Variants of the sample client, with other ways to sign in or other questions for new customers. */
export const clients = {
  emailOnly: { auth: { ...noProviders, enable_firebase_phone_auth: false, otpConfig: { enabled: false } } },
  phoneOnly: { auth: { ...noProviders, current_tos_version: 3 }, configuration: { providers: { email: { enabled: false } } } },
  codeFirst: { auth: { ...noProviders, otpConfig: { enabled: true } } },
  customFirstScreen: { screens: { login_screen_0: customFirstScreen } },
  /**
   * Customers can't sign in on these screens. Some buttons have a misspelt name or target. Apple's button only appears on
   * iPhones, and Google's only for customers with an anonymous account.
   */
  deadEndFirstScreen: {
    screens: {
      login_screen_0: {
        components: [
          part('Text', { text: 'Willkommen' }),
          part('Link', { text: 'AGB', actionType: 'OPEN_LINK', actionData: { params: { url: '/pages/terms.html' } } }),
          part('Button', { ...toLogin, actionData: { screen: 'tarvik.auth.GenericAuthScren' } }),
          part('LoginProviderButton', { providerName: 'apple' }),
        ],
      },
      login_screen_1: {
        components: [
          part('IdentifierInput', {}),
          part('IdentiferButton', { text: 'Weiter' }),
          part('VisibilityControl', {
            conditions: [{ name: 'DEVICE_USER' }],
            children: [part('LoginProviderButton', { providerName: 'google' })],
          }),
        ],
      },
      login_screen_2: {
        components: [
          part('TextInput', { name: 'password' }),
          part('Link', {
            text: 'Passwort vergessen',
            actionType: 'NAVIGATE_TO_SCREEN',
            actionData: { name: 'tarvik.auth.PasswordResetScreen' },
          }),
        ],
      },
    },
  },
  /** The server requires the gender, but the client's steps don't ask for it. */
  customStepsWithoutGender: {
    auth: { attributes: { gender: { required: true } } },
    screens: {
      login_screen_0: customFirstScreen,
      register_screen_0: customStep({ actionType: 'PERFORM_NEXT_ACTION' }, 'first_name', 'last_name'),
      register_screen_1: customStep({ actionType: 'PERFORM_EMAIL_REGISTER' }, 'password', 'city'),
    },
  },
  customStepsWithoutButton: {
    screens: {
      login_screen_0: customFirstScreen,
      register_screen_0: customStep(undefined, 'first_name', 'last_name'),
      register_screen_1: customStep({ text: 'Los', actionType: 'PERFORM_NEXT_STEP' }, 'password', 'city'),
    },
  },
  fortyFields: { customFields: fortyFields },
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
  /** The server requires the gender, but the client's steps don't ask for it. */
  requiredGender: {
    auth: {
      attributes: { gender: { required: true } },
      genders_list: [
        { title: 'Keine Angabe', value: 0 },
        { title: 'Divers', value: 'diverse' },
      ],
      signup_steps: [...fields('email', 'password'), ...fields('name', 'city')],
    },
  },
  genderInGroups: {
    auth: {
      attributes: { gender: { required: true } },
      register_screen_name: 'GroupedRegisterScreen',
      signup_steps: [...fields('email', 'password'), ...fields('name', 'gender', 'city'), ...fields('terms_and_privacy')],
    },
  },
  emptySteps: { auth: { signup_steps: [] } },
  stepsWithoutCredentials: { auth: { signup_steps: [...fields('e-mail', 'friend_invite'), ...fields('name', 'city')] } },
  onlyFirstName: { auth: { signup_steps: [...fields('email', 'password'), ...fields('first_name')] } },
  misspeltScreens: { auth: { login_screen_name: 'LoginScren', register_screen_name: 'tarvik.auth.RegistrationScreen' } },
  fullScreenNames: {
    auth: { login_screen_name: 'tarvik.auth.CardLoginScreen', register_screen_name: 'tarvik.auth.GroupedRegisterScreen' },
  },
  loginWithoutRegistration: { auth: { login_screen_name: 'EmailLoginScreen' } },
  customLoginWithoutSignIn: { auth: { custom_authentication_screen: { components: [{ type: 'email-register-button' }] } } },
  customLoginWithoutParts: { auth: { login_screen_name: 'CustomLoginScreen' } },
  deadEndLogin: { auth: { custom_authentication_screen: { components: [{ type: 'text', value: 'Willkommen' }] } } },
  /** The only way to sign in is with Apple, which only works on iPhones. */
  customLoginWithApple: {
    auth: {
      ...noProviders,
      apple_login: { enabled: true },
      custom_authentication_screen: { components: [{ type: 'apple-login' }] },
    },
  },
  onlyGermanNumbers: { auth: { ...noProviders, phone_auth_country_codes: ['DE'] } },
  unknownCountries: { auth: { ...noProviders, phone_auth_country_codes: ['XX', 'Austria'], phone_auth_country_prefix: '+43' } },
  choiceWithRule: {
    customFields: [{ key: 'club', name: 'Club', type: 'select', required: true, metadata: { choices: clubs }, validators: rule }],
  },
  /** No answer can satisfy these rules. */
  impossibleRules: {
    auth: {
      attributes: { city: { required: true, validators: { min_length: 5, max_length: 2 } }, gender: { required: true } },
      genders_list: [{ title: 'Keine', value: '' }],
    },
    customFields: [
      {
        key: 'club',
        name: 'Club',
        type: 'select',
        required: true,
        metadata: { choices: [{ title: 'Club?', value: 'placeholder' }] },
      },
      { key: 'motto', name: 'Motto', type: 'text', required: true, metadata: { max_length: 0 } },
    ],
  },
  questionsAfterLogin: { auth: { attributes: { gender: { ask_after_login: true }, birthday: { ask_after_login: true } } } },
  invitationCode: {
    auth: {
      register_screen_name: 'GroupedRegisterScreen',
      signup_steps: [...fields('email', 'password', 'friend_invite'), ...fields('name', 'city')],
    },
  },
  /** Customers can register with an email address, but can't sign in with one. */
  noEmailSignIn: {
    auth: { ...noProviders, enable_firebase_phone_auth: false, otpConfig: { enabled: false } },
    configuration: { providers: { email: { enabled: false } }, signupEnabled: true },
  },
  /** The client doesn't say whether customers may register or sign in by email, and offers no other way to sign in. */
  nothingConfigured: {
    auth: { ...noProviders, enable_firebase_phone_auth: false, otpConfig: null },
    configuration: { providers: null, signupEnabled: null },
  },
  unconfirmedNumbers: {
    auth: { ...noProviders, require_email_verification: true, user_verification_field_required: true },
    configuration: { providers: { email: { enabled: false } } },
  },
} satisfies Record<string, Client>

export const nothingVerified = { is_email_verified: false, is_phone_number_verified: false }

const signOut = entry('Abmelden', 'brivola.theme.ThemePickerScreen', { action: 'tarvik.auth.logoutAction' })

/** Returns the development server's options for a client. Custom fields aren't included: tests add them with `page.route`. */
export function serverOptionsOf({ auth = {}, screens = {}, configuration = {} }: Client) {
  const document = withSettings(documentWithTabs([themePicker(), signOut]), 'tarvik.auth', configuration)
  return { document, settings: { auth, navigation: { screens } } }
}
