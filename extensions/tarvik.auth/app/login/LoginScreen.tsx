import { bindStyle, Divider, ScrollView } from '@app/kit'
import { ext } from '../names'
import { loginRequired } from '../wrappers/loginRequired'
import { BaseLoginScreen } from './BaseLoginScreen'
import { LoginIntro } from './LoginIntro'
import type { LoginScreenProps } from './useLogin'
import { type LegalLinks, withShowLicenseLink } from './withShowLicenseLink'

/** All ways of signing in that the client offers, one below the other. */
const LoginScreen = ({ showLicenseLink, showAccessibilityStatementLink, ...props }: LoginScreenProps & LegalLinks) => (
  <BaseLoginScreen
    {...props}
    renderContent={pieces => (
      <ScrollView testID="loginScrollView">
        <LoginIntro style={props.style} />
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
