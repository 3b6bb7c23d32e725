import { lazyScreen } from '@app/framework'
import { loadIntroSlider } from 'tarvik.vrelmont/app/slides/IntroSlider'
import { loadCountries } from './country/allowedCountries'
import { t } from './texts'

/** Screens of the login itself are there for everybody. */
const open = { loginRequired: false, offlineModeCapable: false }

const signIn = () => import('./loginBundle')

/** Each step of the configurable login. */
export const GenericAuthScreen = lazyScreen(async () => ({ default: (await signIn()).GenericAuthScreen }), open)

/** The screens that lead a customer into the app, by name, in the order of their stack. */
export const loginScreens = {
  LoginScreen: lazyScreen(async () => ({ default: (await signIn()).LoginScreen }), open),
  CustomLoginScreen: lazyScreen(async () => ({ default: (await signIn()).CustomLoginScreen }), open),
  CardLoginScreen: lazyScreen(async () => ({ default: (await signIn()).CardLoginScreen }), open),
  EmailLoginScreen: lazyScreen(async () => ({ default: (await signIn()).EmailLoginScreen }), open),
  RegisterScreen: lazyScreen(async () => ({ default: (await signIn()).RegisterScreen }), open),
  GroupedRegisterScreen: lazyScreen(async () => ({ default: (await signIn()).GroupedRegisterScreen }), open),
  OTPScreen: lazyScreen(async () => ({ default: (await signIn()).OTPScreen }), open),
  PasswordResetScreen: lazyScreen(async () => ({ default: (await signIn()).PasswordResetScreen }), open),
  SelectLanguageScreen: lazyScreen(() => import('./language/AccountLanguageScreen'), {
    ...open,
    title: () => t('loginScreen.chooseLocale'),
  }),
  EmailVerificationScreen: lazyScreen(() => import('./gates/EmailVerificationScreen')),
  FraudScreen: lazyScreen(() => import('./gates/FraudScreen'), { loginRequired: true }),
  UserMergeScreen: lazyScreen(() => import('./gates/UserMergeScreen'), { title: () => t('userMergeScreen.mergeButtonText') }),
  TOSScreen: lazyScreen(() => import('./terms/TOSScreen')),
}

const notices = () => import('./gates/noticeScreens')

/** What comes before the app, for everybody, and can be opened from elsewhere too. */
const gates = {
  AppOutOfDateScreen: lazyScreen(async () => ({ default: (await notices()).AppOutOfDateScreen }), open),
  MaintenanceModeScreen: lazyScreen(async () => ({ default: (await notices()).MaintenanceModeScreen }), open),
  SetupScreen: lazyScreen(async () => (await Promise.all([import('./country/SetupScreen'), loadCountries()]))[0], open),
}

export const screens = { ...loginScreens, ...gates }

/** Screens over the app, by name. These open nowhere else, but for the gates. */
export const modalScreens = {
  ...gates,
  MagicLinkModal: lazyScreen(() => import('./gates/MagicLinkModal'), open),
  MigrationScreen: lazyScreen(async () => ({ default: (await notices()).MigrationScreen }), open),
  // The slides are all that newcomers see on their first screen: they are not loaded after it.
  OnboardScreen: lazyScreen(async () => (await Promise.all([import('./onboarding/OnboardScreen'), loadIntroSlider()]))[0], open),
  ConsentScreen: lazyScreen(async () => ({ default: (await import('./gates/ConsentScreen')).ConsentScreen }), open),
}

declare module 'brivola.navigation/app/routing/routeParams' {
  interface Screens extends ById<'tarvik.auth', typeof modalScreens & { GenericAuthScreen: typeof GenericAuthScreen }> {}
}
