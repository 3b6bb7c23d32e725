import { lazyScreen } from '@app/framework'

/** Screens of the login itself are there for everybody. */
const open = { loginRequired: false, offlineModeCapable: false }

/** The screens that lead a customer into the app, by name. */
export const screens = {
  LoginScreen: lazyScreen(() => import('./login/LoginScreen'), open),
  EmailLoginScreen: lazyScreen(() => import('./login/EmailLoginScreen'), open),
  RegisterScreen: lazyScreen(() => import('./register/RegisterScreen'), open),
  OTPScreen: lazyScreen(() => import('./login/OTPScreen'), open),
  PasswordResetScreen: lazyScreen(() => import('./login/PasswordResetScreen'), open),
  SelectLanguageScreen: lazyScreen(() => import('./language/SelectLanguageScreen'), open),
  EmailVerificationScreen: lazyScreen(() => import('./gates/EmailVerificationScreen')),
  FraudScreen: lazyScreen(() => import('./gates/FraudScreen'), { loginRequired: true }),
  UserMergeScreen: lazyScreen(() => import('./gates/UserMergeScreen')),
  TOSScreen: lazyScreen(() => import('./terms/TOSScreen')),
}
