import { lazyScreen, type ScreenComponent } from '@app/framework'

/** Screens of the login itself are there for everybody. */
const open = { loginRequired: false, offlineModeCapable: false }

/** Each step of the configurable login. */
export const GenericAuthScreen: ScreenComponent = lazyScreen(() => import('./loginFlow/GenericAuthScreen'), open)

const register = () => import('./register/registerScreens')

/** The screens that lead a customer into the app, by name, in the order of their stack. */
export const loginScreens = {
  LoginScreen: lazyScreen(() => import('./login/LoginScreen'), open),
  CustomLoginScreen: lazyScreen(() => import('./login/custom/CustomLoginScreen'), open),
  CardLoginScreen: lazyScreen(() => import('./login/CardLoginScreen'), open),
  EmailLoginScreen: lazyScreen(() => import('./login/EmailLoginScreen'), open),
  RegisterScreen: lazyScreen(async () => ({ default: (await register()).RegisterScreen }), open),
  GroupedRegisterScreen: lazyScreen(async () => ({ default: (await register()).GroupedRegisterScreen }), open),
  OTPScreen: lazyScreen(() => import('./login/OTPScreen'), open),
  PasswordResetScreen: lazyScreen(() => import('./login/PasswordResetScreen'), open),
  SelectLanguageScreen: lazyScreen(() => import('./language/SelectLanguageScreen'), open),
  EmailVerificationScreen: lazyScreen(() => import('./gates/EmailVerificationScreen')),
  FraudScreen: lazyScreen(() => import('./gates/FraudScreen'), { loginRequired: true }),
  UserMergeScreen: lazyScreen(() => import('./gates/UserMergeScreen')),
  TOSScreen: lazyScreen(() => import('./terms/TOSScreen')),
}

const notices = () => import('./gates/noticeScreens')

/** What comes before the app, for everybody, and can be opened from elsewhere too. */
const gates = {
  AppOutOfDateScreen: lazyScreen(async () => ({ default: (await notices()).AppOutOfDateScreen }), open),
  MaintenanceModeScreen: lazyScreen(async () => ({ default: (await notices()).MaintenanceModeScreen }), open),
  SetupScreen: lazyScreen(() => import('./country/SetupScreen'), open),
}

export const screens: Record<string, ScreenComponent> = { ...loginScreens, ...gates }

/** Screens over the app, by name. These open nowhere else, but for the gates. */
export const modalScreens: Record<string, ScreenComponent> = {
  ...gates,
  MagicLinkModal: lazyScreen(() => import('./gates/MagicLinkModal'), open),
  MigrationScreen: lazyScreen(async () => ({ default: (await notices()).MigrationScreen }), open),
  OnboardScreen: lazyScreen(() => import('./onboarding/OnboardScreen'), open),
  ConsentScreen: lazyScreen(async () => ({ default: (await import('./gates/ConsentScreen')).ConsentScreen }), open),
}
