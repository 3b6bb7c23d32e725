import { bindStyle, Divider, ScrollView, type Styled, Text, View } from '@app/kit'
import { getAppSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { LoginPictures } from '../login/LoginPictures'
import { canAnybodySignIn, isOffered, offerOf } from '../login/loginOptions'
import type { LoginScreenProps } from '../login/useLogin'
import { type LegalLinks, withShowLicenseLink } from '../login/withShowLicenseLink'
import { ext } from '../names'
import { loginRequired } from '../protectedScreens/loginRequired'
import { t } from '../texts'
import { BaseLoginScreen } from './BaseLoginScreen'

/** Shows the client's welcome text or pictures. */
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

/** Lists the login methods that the client offers, except the login by text message. */
const LoginScreen = ({
  showLicenseLink,
  showAccessibilityStatementLink,
  ...props
}: LoginScreenProps & LegalLinks & Styled<'tarvik.auth.LoginScreen'>) => (
  <BaseLoginScreen
    {...props}
    renderContent={(pieces, login) => (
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
        {!canAnybodySignIn(offerOf(login.settings), isOffered('otp', login.settings), isOffered('register', login.settings)) && (
          <Text styleName="md-gutter h-center">{t('loginFlow.noWayInText')}</Text>
        )}
        {pieces.renderClientChooserButton()}
        {showLicenseLink()}
        {showAccessibilityStatementLink()}
      </ScrollView>
    )}
  />
)

export default loginRequired(withShowLicenseLink(bindStyle(ext('LoginScreen'))(LoginScreen)), false)
