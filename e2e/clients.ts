import { cardLogin } from '../dev/api/features/controls/cardLogin'
import { documentWithTabs, entry, themePicker, withSettings } from './clientDocument'

/** Settings that differ from the sample client's. */
interface Client {
  /** The beginning of test titles. */
  description: string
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
  emailOnly: {
    description: 'if customers can only sign in by email',
    auth: { ...noProviders, enable_firebase_phone_auth: false, otpConfig: { enabled: false } },
  },
  phoneOnly: {
    description: 'if customers can only sign in by phone',
    auth: { ...noProviders, current_tos_version: 3 },
    configuration: { providers: { email: { enabled: false } } },
  },
  codeFirst: {
    description: 'if customers can sign in with a code by email',
    auth: { ...noProviders, otpConfig: { enabled: true } },
  },
  customFirstScreen: {
    description: 'if the client has replaced the first screen of the login',
    screens: { login_screen_0: customFirstScreen },
  },
  /**
   * No button on these screens signs customers in: some have a misspelt name or target, Apple's only appears on iPhones, and
   * Google's only for customers with an anonymous account.
   */
  deadEndFirstScreen: {
    description: "if the client's own login screens lack a working button",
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
  customStepsWithoutGender: {
    description: "even if the client's own registration steps lack a required field",
    auth: { attributes: { gender: { required: true } } },
    screens: {
      login_screen_0: customFirstScreen,
      register_screen_0: customStep({ actionType: 'PERFORM_NEXT_ACTION' }, 'first_name', 'last_name'),
      register_screen_1: customStep({ actionType: 'PERFORM_EMAIL_REGISTER' }, 'password', 'city'),
    },
  },
  customStepsWithoutButton: {
    description: "even if the client's own registration steps lack a working button",
    screens: {
      login_screen_0: customFirstScreen,
      register_screen_0: customStep(undefined, 'first_name', 'last_name'),
      register_screen_1: customStep({ text: 'Los', actionType: 'PERFORM_NEXT_STEP' }, 'password', 'city'),
    },
  },
  fortyFields: { description: 'if the client requires forty custom fields', customFields: fortyFields },
  cardLogin: { description: 'if customers sign in with a loyalty card', ...cardLogin },
  closedRegistration: { description: "if the client doesn't allow new accounts", configuration: { signupEnabled: false } },
  threeConsents: {
    description: 'if the client asks for three consents',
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
    description: 'if the client requires the gender',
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
    description: 'if the registration asks for the gender in its second step',
    auth: {
      attributes: { gender: { required: true } },
      register_screen_name: 'GroupedRegisterScreen',
      signup_steps: [...fields('email', 'password'), ...fields('name', 'gender', 'city'), ...fields('terms_and_privacy')],
    },
  },
  emptySteps: { description: "if the client's list of registration steps is empty", auth: { signup_steps: [] } },
  stepsWithoutCredentials: {
    description: "if the registration steps don't ask for an email address and a password",
    auth: { signup_steps: [...fields('e-mail', 'friend_invite'), ...fields('name', 'city')] },
  },
  onlyFirstName: {
    description: 'if the registration steps ask for the first name, but not for the last name',
    auth: { signup_steps: [...fields('email', 'password'), ...fields('first_name')] },
  },
  misspeltScreens: {
    description: 'if the names of the login and registration screens are misspelt in the settings',
    auth: { login_screen_name: 'LoginScren', register_screen_name: 'tarvik.auth.RegistrationScreen' },
  },
  fullScreenNames: {
    description: 'if the settings contain the full ids of the login and registration screens',
    auth: { login_screen_name: 'tarvik.auth.CardLoginScreen', register_screen_name: 'tarvik.auth.GroupedRegisterScreen' },
  },
  loginWithoutRegistration: {
    description: 'if the client has chosen a login screen without a button for registering',
    auth: { login_screen_name: 'EmailLoginScreen' },
  },
  customLoginWithoutSignIn: {
    description: "if the client's own login screen only has a button for registering",
    auth: { custom_authentication_screen: { components: [{ type: 'email-register-button' }] } },
  },
  customLoginWithoutParts: {
    description: "if the client's own login screen is missing from the settings",
    auth: { login_screen_name: 'CustomLoginScreen' },
  },
  deadEndLogin: {
    description: "if the client's own login screen only contains a text",
    auth: { custom_authentication_screen: { components: [{ type: 'text', value: 'Willkommen' }] } },
  },
  customLoginWithApple: {
    description: "even if the client's own login screen only works on iPhones",
    auth: {
      ...noProviders,
      apple_login: { enabled: true },
      custom_authentication_screen: { components: [{ type: 'apple-login' }] },
    },
  },
  onlyGermanNumbers: {
    description: 'if the client only accepts German phone numbers',
    auth: { ...noProviders, phone_auth_country_codes: ['DE'] },
  },
  unknownCountries: {
    description: 'if the countries for phone numbers are misspelt in the settings',
    auth: { ...noProviders, phone_auth_country_codes: ['XX', 'Austria'], phone_auth_country_prefix: '+43' },
  },
  choiceWithRule: {
    description: 'if a multiple-choice question has a validation rule',
    customFields: [{ key: 'club', name: 'Club', type: 'select', required: true, metadata: { choices: clubs }, validators: rule }],
  },
  impossibleRules: {
    description: "if some of the client's fields have impossible rules",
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
  questionsAfterLogin: {
    description: 'if the client asks optional questions after the login',
    auth: { attributes: { gender: { ask_after_login: true }, birthday: { ask_after_login: true } } },
  },
  invitationCode: {
    description: 'if the registration asks for an invitation code',
    auth: {
      register_screen_name: 'GroupedRegisterScreen',
      signup_steps: [...fields('email', 'password', 'friend_invite'), ...fields('name', 'city')],
    },
  },
  noEmailSignIn: {
    description: 'if the client allows registering by email, but not signing in by email',
    auth: { ...noProviders, enable_firebase_phone_auth: false, otpConfig: { enabled: false } },
    configuration: { providers: { email: { enabled: false } }, signupEnabled: true },
  },
  nothingConfigured: {
    description: "if the client's settings contain no login method",
    auth: { ...noProviders, enable_firebase_phone_auth: false, otpConfig: null },
    configuration: { providers: null, signupEnabled: null },
  },
  unconfirmedNumbers: {
    description: 'if customers have a phone number instead of a verified email address',
    auth: { ...noProviders, require_email_verification: true, user_verification_field_required: true },
    configuration: { providers: { email: { enabled: false } } },
  },
} satisfies Record<string, Client>

export const nothingVerified = { is_email_verified: false, is_phone_number_verified: false }

const signOut = entry('Abmelden', 'brivola.theme.ThemePickerScreen', { action: 'tarvik.auth.logoutAction' })

/** Returns the development server's options for a client. Custom fields aren't included: tests add them with `page.route`. */
export function serverOptionsOf({ auth = {}, screens = {}, configuration = {} }: Partial<Client>) {
  const document = withSettings(documentWithTabs([themePicker(), signOut]), 'tarvik.auth', configuration)
  return { document, settings: { auth, navigation: { screens } } }
}
