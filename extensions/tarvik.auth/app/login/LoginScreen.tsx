import { bindStyle, Divider, ScrollView, type Styled, View } from '@app/kit'
import { getAppSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../names'
import { loginRequired } from '../protectedScreens/loginRequired'
import { BaseLoginScreen } from './BaseLoginScreen'
import { LoginPictures } from './LoginPictures'
import type { LoginScreenProps } from './useLogin'
import { type LegalLinks, withShowLicenseLink } from './withShowLicenseLink'

/** The client's words of welcome, or his pictures. */
export function LoginIntro() {
  const {
    login_text: text,
    login_show_slider: showSlider,
    login_slider_size: size,
    pictures = [],
  } = useSelector(getAppSettings) ?? {}
  if (text && !showSlider) {
    return (
      <View>
        <VrelHtml html={text} />
      </View>
    )
  }
  return pictures.length ? <LoginPictures images={pictures.map(({ image }) => image)} size={size} /> : null
}

/** All ways of signing in that the client offers, one below the other. */
const LoginScreen = ({
  showLicenseLink,
  showAccessibilityStatementLink,
  ...props
}: LoginScreenProps & LegalLinks & Styled<'tarvik.auth.LoginScreen'>) => (
  <BaseLoginScreen
    {...props}
    renderContent={pieces => (
      <ScrollView testID="loginScrollView">
        <LoginIntro />
        <Divider />
        {pieces.renderFacebookLogin()}
        {pieces.renderAppleLogin()}
        {pieces.renderGoogleSigninButton()}
        {pieces.renderFirebasePhoneAuthButton()}
        {pieces.renderOAuthLogin()}
        {pieces.renderOtpButton()}
        {pieces.renderRegisterButton()}
        {pieces.renderLoginComponent()}
        {pieces.renderLanguageButton()}
        {pieces.renderClientChooserButton()}
        {showLicenseLink()}
        {showAccessibilityStatementLink()}
      </ScrollView>
    )}
  />
)

export default loginRequired(withShowLicenseLink(bindStyle(ext('LoginScreen'))(LoginScreen)), false)
