import { lazyScreen } from '@app/framework'
import { loadIntroSlider } from 'tarvik.vrelmont/app/slides/IntroSlider'
import { loadCountries } from './country/allowedCountries'
import { loadExtensionButtons } from './login/extensionButtons'
import { withWayBack } from './login/withWayBack'
import { t } from './texts'

/** Options for screens that signed-out customers may open. */
const open = { loginRequired: false, offlineModeCapable: false }

const LONGEST_WAIT_MS = 3000

/** Waits for code that the login can open without. So it opens even if that code fails to load, or takes too long. */
const ifPossible = (loading: Promise<unknown>) =>
  Promise.race([loading.catch(() => undefined), new Promise(resolve => setTimeout(resolve, LONGEST_WAIT_MS))])

// Includes other extensions' sign-in buttons. If they appeared later, they would move the others under the customer's finger.
const loadLogin = async () => (await Promise.all([import('./loginBundle'), ifPossible(loadExtensionButtons())]))[0]

/**
 * Draws every step of the configured login. Also loads the list of countries: until it is there, a phone number would be sent
 * without its calling code.
 */
export const GenericAuthScreen = withWayBack(
  lazyScreen(async () => {
    const [login] = await Promise.all([loadLogin(), ifPossible(loadCountries())])
    return { default: login.GenericAuthScreen }
  }, open),
)

/** The screens of the login, and screens that may follow it, such as the terms. The classic login's stack has this order. */
export const loginScreens = {
  LoginScreen: withWayBack(lazyScreen(async () => ({ default: (await loadLogin()).LoginScreen }), open)),
  CustomLoginScreen: withWayBack(lazyScreen(async () => ({ default: (await loadLogin()).CustomLoginScreen }), open)),
  CardLoginScreen: withWayBack(lazyScreen(async () => ({ default: (await loadLogin()).CardLoginScreen }), open)),
  EmailLoginScreen: withWayBack(lazyScreen(async () => ({ default: (await loadLogin()).EmailLoginScreen }), open)),
  RegisterScreen: lazyScreen(async () => ({ default: (await loadLogin()).RegisterScreen }), open),
  GroupedRegisterScreen: lazyScreen(async () => ({ default: (await loadLogin()).GroupedRegisterScreen }), open),
  OTPScreen: withWayBack(lazyScreen(async () => ({ default: (await loadLogin()).OTPScreen }), open)),
  PasswordResetScreen: lazyScreen(async () => ({ default: (await loadLogin()).PasswordResetScreen }), open),
  SelectLanguageScreen: lazyScreen(() => import('./language/AccountLanguageScreen'), {
    ...open,
    title: () => t('loginScreen.chooseLocale'),
  }),
  EmailVerificationScreen: lazyScreen(() => import('./gates/EmailVerificationScreen')),
  FraudScreen: lazyScreen(() => import('./gates/FraudScreen'), { loginRequired: true }),
  UserMergeScreen: lazyScreen(() => import('./gates/UserMergeScreen'), { title: () => t('userMergeScreen.mergeButtonText') }),
  TOSScreen: lazyScreen(() => import('./terms/TOSScreen')),
}

const loadNotices = () => import('./gates/noticeScreens')

/** Screens that can block the start of the app. They can also be opened later, for example to change the country. */
const gates = {
  AppOutOfDateScreen: lazyScreen(async () => ({ default: (await loadNotices()).AppOutOfDateScreen }), open),
  MaintenanceModeScreen: lazyScreen(async () => ({ default: (await loadNotices()).MaintenanceModeScreen }), open),
  SetupScreen: lazyScreen(async () => (await Promise.all([import('./country/SetupScreen'), loadCountries()]))[0], open),
}

export const screens = { ...loginScreens, ...gates }

export const modalScreens = {
  ...gates,
  MagicLinkModal: lazyScreen(() => import('./gates/MagicLinkModal'), open),
  MigrationScreen: lazyScreen(async () => ({ default: (await loadNotices()).MigrationScreen }), open),
  // Loads the slides together with the screen: they are usually the first thing that new customers see.
  OnboardScreen: lazyScreen(async () => (await Promise.all([import('./onboarding/OnboardScreen'), loadIntroSlider()]))[0], open),
  ConsentScreen: lazyScreen(async () => ({ default: (await import('./gates/ConsentScreen')).ConsentScreen }), open),
}

declare module 'brivola.navigation/app/routing/routeParams' {
  interface Screens extends ById<'tarvik.auth', typeof modalScreens & { GenericAuthScreen: typeof GenericAuthScreen }> {}
}
