import { type AnyProps, Divider, Text, TouchableOpacity, View } from '@app/kit'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getStore } from 'brivola.redux/app/store'
import type { ReactElement } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { leaveLogin } from '../gates/userAuthenticatedFlow'
import { ext } from '../names'
import { TermsButton } from '../terms/TermsButton'
import { t } from '../texts'
import { AppleSignInButton } from './AppleSignInButton'
import { extensionButtons, type SignInButton } from './extensionButtons'
import { getClassicRegisterScreen } from './loginChoice'
import { isOffered, type LoginOption, oauthProviders, type SocialLoginButtonProps } from './loginOptions'
import type { Login } from './useLogin'

/** Opens the login with a code from an email, once the customer has accepted the terms. */
export const OTPButton = () => (
  <TermsButton
    testID="auth.otpButton"
    iconName="email_login"
    defaultIcon="email"
    onAccept={() => navigateTo(ext('OTPScreen'), { hasAgreed: true })}
  >
    <Text>{t('optButtonText')}</Text>
  </TermsButton>
)

/** Buttons by login option. Undefined if this build doesn't contain the button. */
export const buttons: Partial<Record<LoginOption, () => SignInButton | undefined>> = {
  ...extensionButtons,
  apple: () => AppleSignInButton,
  otp: () => OTPButton,
}

/** Makes the links as easy to tap as the buttons. */
const link = { minHeight: 44, paddingVertical: 12, justifyContent: 'center' }
const LIGHT_GREY = '#e5e5e5'
const blackText = { color: '#000' }
const floatingLook: SocialLoginButtonProps = {
  viewStyle: { marginBottom: 10 },
  floatingIcon: true,
  styleName: 'general lg-vrel-button',
}
const floatingStyles: Partial<Record<LoginOption, SocialLoginButtonProps>> = {
  google: { buttonStyle: { borderColor: LIGHT_GREY }, textStyle: blackText },
  phone: {
    buttonStyle: { backgroundColor: '#fff', borderColor: LIGHT_GREY },
    iconStyle: { tintColor: '#000' },
    textStyle: blackText,
  },
}

interface ButtonTexts {
  text?: string
  textStyle?: object
  props?: AnyProps
}

/**
 * Callbacks for sign-in buttons from extensions outside this project. These buttons sign the customer in themselves, then call
 * `finishLogin` or `onLoginSuccess`. The app's own buttons don't need these callbacks.
 */
export const externalButtonCallbacks: SocialLoginButtonProps = {
  finishLogin: leaveLogin,
  onLoginSuccess: leaveLogin,
  isAuthenticating: () => undefined,
  setIsAuthenticating: () => undefined,
}

/** Returns functions that render parts of a login screen. They render nothing for options that the client doesn't offer. */
export function loginPieces(login: Login) {
  const callbacks: SocialLoginButtonProps = {
    ...externalButtonCallbacks,
    handleLoginFailed: login.handleLoginFailed,
    onLoginFailed: login.handleLoginFailed,
  }
  const button = (option: LoginOption, key?: string, props?: SocialLoginButtonProps): ReactElement | null => {
    const Button = isOffered(option, login.settings) ? buttons[option]?.() : undefined
    return Button ? <Button key={key} {...callbacks} {...props} /> : null
  }
  const regular = (option: LoginOption, props?: SocialLoginButtonProps) => (key?: string) => {
    const element = button(option, undefined, props)
    return (
      element && (
        <View key={key ?? option}>
          {element}
          <Divider />
        </View>
      )
    )
  }
  const floating =
    (option: LoginOption) =>
    (showRegisterMessage = false) => {
      const element = button(option, undefined, { ...floatingLook, ...floatingStyles[option], showRegisterMessage })
      return element && <View key={option}>{element}</View>
    }

  return {
    renderFacebookLogin: regular('facebook'),
    renderAppleLogin: regular('apple'),
    renderGoogleSigninButton: regular('google'),
    renderFirebasePhoneAuthButton: regular('phone'),
    renderOtpButton: regular('otp'),
    renderSMSLoginButton: ({ text = '', textStyle = {}, props }: ButtonTexts = {}, index?: number) =>
      regular('sms', { ...props, buttonTitle: text, textStyle })(index?.toString()),
    renderOAuthLogin: (key?: string) =>
      button('oauth', key ?? 'oauth', { providers: oauthProviders(login.settings.auth?.oauth_providers) }),
    renderClientChooserButton: () => button('reset', 'reset'),
    renderFloatingFacebookLogin: floating('facebook'),
    renderFloatingAppleLogin: floating('apple'),
    renderFloatingGoogleSigninButton: floating('google'),
    renderFloatingFirebasePhoneAuthButton: floating('phone'),

    renderLoginComponent: (key = 'email') =>
      isOffered('login', login.settings) && (
        <TouchableOpacity
          key={key}
          testID="auth.loginButton"
          accessibilityRole="button"
          style={link}
          onPress={() => navigateTo(ext('EmailLoginScreen'))}
        >
          <Text styleName="h-center">{t('loginScreen.alreadyHaveAnAccount')}</Text>
          <Text styleName="h-center bold-font">{t('loginScreen.loginLinkText')}</Text>
        </TouchableOpacity>
      ),

    renderRegisterButton: ({ text, textStyle, props }: ButtonTexts = {}, index?: number) =>
      isOffered('register', login.settings) && (
        <View key={index ?? 'register'}>
          <VrelButton
            defaultIcon="edit"
            iconName="register"
            testID="auth.registerButton"
            onPress={() => navigateTo(getClassicRegisterScreen(getStore().getState()))}
            {...props}
          >
            <Text style={textStyle}>{text || t('registerButtonText')}</Text>
          </VrelButton>
          <Divider />
        </View>
      ),

    renderLanguageButton: (key = 'language') =>
      isOffered('language', login.settings) && (
        <TouchableOpacity
          key={key}
          testID="button.changeLanguage"
          accessibilityRole="button"
          style={link}
          onPress={() => navigateTo(ext('SelectLanguageScreen'))}
        >
          <Text styleName="h-center">{t('loginScreen.chooseLocale')}</Text>
        </TouchableOpacity>
      ),
  }
}

export type LoginPieces = ReturnType<typeof loginPieces>
