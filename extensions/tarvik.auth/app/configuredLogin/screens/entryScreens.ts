import { canAnybodySignIn, type Offer } from '../../login/loginOptions'
import { box, footer, type LoginFlowScreen, node, plainText, screenTitle } from './nodes'

// The screens for signing in: the first one, then email address or phone number, password, and the code from a text message.

const FLOW_SCREEN = 'tarvik.auth.GenericAuthScreen'
const MODAL = 'NAVIGATE_TO_BRIVOLA_MODAL'

const providerLook = { buttonStyle: { width: '100%' }, viewStyle: { marginBottom: 5 } }
const providerButtons = (screen: string) =>
  ['facebook', 'google', 'apple', 'oauth'].map(providerName =>
    node(`${screen}.provider.${providerName}`, 'LoginProviderButton', { providerName, ...providerLook }),
  )
const orDivider = (screen: string) => node(`${screen}.divider.separatorText`, 'Divider', { size: 'md' })

const plainLink = { textAlign: 'center', textDecorationLine: 'none' }
const centred = { justifyContent: 'center' }
const smallLink = { textStyle: { ...plainLink, fontSize: 12, lineHeight: 16 }, containerStyle: centred }

function entryButtonText({ email, phone }: Offer): string {
  if (!phone) return 'loginFlow.entryButtonTextEmail'
  return email ? 'loginFlow.entryButtonText' : 'loginFlow.entryButtonTextPhoneNumber'
}

/** The word "or" is shown between the main button and buttons such as "Sign in with Google". */
const hasDivider = ({ email, phone, social }: Offer) => (email || phone) && social

export function entryScreen(offer: Offer): LoginFlowScreen {
  const screen = 'login_screen_0'
  const main = node(`${screen}.button.main`, 'Button', {
    translationKey: entryButtonText(offer),
    actionType: 'NAVIGATE_TO_MODAL',
    actionData: { screen: FLOW_SCREEN, params: { configurationKey: 'login_screen_1' } },
  })
  const links = [
    node(`${screen}.link.licence`, 'Link', {
      ...smallLink,
      translationKey: 'loginFlow.licenceLinkText',
      actionType: MODAL,
      actionData: { screen: 'tarvik.license.LicenseScreen' },
    }),
    node(`${screen}.link.accessibility`, 'AccessibilityStatementLink', {
      ...smallLink,
      translationKey: 'loginFlow.accessibilityStatementLinkText',
      actionType: MODAL,
      actionData: { screen: 'brivola.web-view.WebViewScreen', params: { ignoreLoginProtection: true } },
    }),
  ]
  const content = [
    ...(offer.email || offer.phone ? [main] : []),
    ...(hasDivider(offer) ? [orDivider(screen)] : []),
    ...providerButtons(screen),
    ...(canAnybodySignIn(offer) ? [] : [plainText(`${screen}.text.noWayIn`, 'loginFlow.noWayInText')]),
    node(`${screen}.link.language`, 'LanguageButton', {
      textStyle: plainLink,
      containerStyle: { ...centred, marginVertical: 10 },
    }),
    node(`${screen}.client_chooser.reset`, 'ClientChooserResetButton'),
    footer(`${screen}.box.secondary`, links, { paddingVertical: 15, paddingHorizontal: 0 }),
  ]
  return {
    navigationOptions: {},
    components: [
      node(`${screen}.image_swiper`, 'ImageSwiper'),
      box(`${screen}.box.main`, content, { marginTop: 40, flexGrow: 1 }),
    ],
  }
}

function identifierDescription({ email, phone }: Offer): string {
  if (!phone) return 'loginFlow.identifierScreenDescriptionEmail'
  return email ? 'loginFlow.identifierScreenDescription' : 'loginFlow.identifierScreenDescriptionPhoneNumber'
}

export function identifierScreen(offer: Offer): LoginFlowScreen {
  const screen = 'login_screen_1'
  const information = [
    screenTitle(`${screen}.text.userLoginScreenTitle`, 'loginFlow.identifierScreenTitle'),
    plainText(`${screen}.text.userLoginScreenDescription`, identifierDescription(offer)),
  ]
  const otherWays = [...(hasDivider(offer) ? [orDivider(screen)] : []), ...providerButtons(screen)]
  const main = [
    node(`${screen}.input.identifier`, 'IdentifierInput', { label: '' }),
    node(`${screen}.button.identifier_check`, 'IdentifierButton', {
      translationKey: 'loginFlow.nextButtonText',
      viewStyle: { marginTop: 20 },
    }),
    node(`${screen}.visibility.device_login_methods`, 'VisibilityControl', { conditions: [{ name: 'DEVICE_USER' }] }, otherWays),
  ]
  const content = [
    box(`${screen}.box.information`, information, { marginTop: 15, marginBottom: 30 }),
    box(`${screen}.box.main`, main),
  ]
  return { navigationOptions: {}, components: [node(`${screen}.form`, 'Form', {}, content)] }
}

const intro = (screen: string, name: string) => [
  screenTitle(`${screen}.text.${name}Title`, `loginFlow.${name}Title`),
  plainText(`${screen}.text.${name}Description`, `loginFlow.${name}Description`, { marginBottom: 30 }),
]

export function passwordScreen(): LoginFlowScreen {
  const screen = 'login_screen_2'
  const input = node(`${screen}.input.password`, 'TextInput', {
    type: 'currentPassword',
    name: 'password',
    autoFocus: true,
  })
  const field = {
    name: 'password',
    isUserField: true,
    settings: { required: true, validators: { min_length: 0 } },
  }
  const content = [
    ...intro(screen, 'userLoginScreen'),
    node(`${screen}.field.password`, 'FieldControl', field, [input]),
    node(`${screen}.link.password_reset`, 'Link', {
      containerStyle: { marginTop: 10 },
      translationKey: 'loginFlow.forgotPasswordLinkText',
      actionType: 'NAVIGATE_TO_SCREEN',
      actionData: { name: 'tarvik.auth.PasswordResetScreen' },
    }),
    node(`${screen}.link.otp_request`, 'Link', {
      translationKey: 'loginFlow.emailOtpButtonText',
      actionType: 'PERFORM_OTP_REQUEST',
    }),
    node(`${screen}.button.submit`, 'FormButton', {
      translationKey: 'loginFlow.nextButtonText',
      actionType: 'PERFORM_EMAIL_LOGIN',
      viewStyle: { marginTop: 20 },
    }),
  ]
  const main = box(`${screen}.box.main`, content, { marginVertical: 15 })
  return { navigationOptions: {}, components: [node(`${screen}.form`, 'Form', {}, [main])] }
}

export function phoneCodeScreen(): LoginFlowScreen {
  const screen = 'phone_auth_confirmation'
  const content = [
    ...intro(screen, 'phoneOtpScreen'),
    node(`${screen}.input.code`, 'CodeInput'),
    node(`${screen}.link.send_again`, 'Link', {
      containerStyle: { marginTop: 10 },
      translationKey: 'loginFlow.sendAgainLinkText',
      actionType: 'PERFORM_IDENTIFIER_CHECK',
    }),
    node(`${screen}.button.submit`, 'CodeVerificationButton', { viewStyle: { marginTop: 20 } }),
  ]
  const main = box(`${screen}.box.main`, content, { marginVertical: 15 })
  return { navigationOptions: {}, components: [node(`${screen}.form`, 'Form', {}, [main])] }
}
