import type { OAuthProvider } from './loginOptions'

export type LoginFailed = (error: any, provider?: string) => void

/** What every sign-in button is given. Some read the one name of a callback and some the other, so callers pass both. */
export interface SocialLoginButtonProps {
  /** The login succeeded and its token is stored. */
  finishLogin?: () => void
  onLoginSuccess?: () => void
  handleLoginFailed?: LoginFailed
  onLoginFailed?: LoginFailed
  isAuthenticating?: (isBusy: boolean) => void
  setIsAuthenticating?: (isBusy: boolean) => void
  /** Style of the row around the button. */
  viewStyle?: object
  buttonStyle?: object
  buttonTextStyle?: object
  buttonIconStyle?: object
  textStyle?: object
  iconStyle?: object
  floatingIcon?: boolean
  styleName?: string
  /** The label invites to register instead of signing in. */
  showRegisterMessage?: boolean
  buttonTitle?: string
  providers?: OAuthProvider[]
}
