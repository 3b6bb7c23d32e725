import { bindStyle, Divider, ScrollView, View } from '@app/kit'
import { Carousel } from '@app/kit/carousel'
import { useSelector } from 'brivola.redux/app/state'
import { useWindowDimensions } from 'react-native'
import { FastImage } from 'tarvik.vrelmont/app/pictures/FastImage'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../names'
import { loginRequired } from '../protectedScreens/loginRequired'
import { getAppSettings } from '../state/selectors'
import { BaseLoginScreen } from './BaseLoginScreen'
import type { LoginScreenProps } from './useLogin'
import { type LegalLinks, withShowLicenseLink } from './withShowLicenseLink'

const SECONDS_PER_PICTURE = 6

/** Height of the pictures as a part of their width. */
const shapes = new Map([
  ['large-banner', 200 / 375],
  ['large-wide', 238 / 375],
  ['large-portrait', 280 / 375],
])

/** The client's words of welcome, or his pictures. */
export function LoginIntro({ style }: { style: any }) {
  const {
    login_text: text,
    login_show_slider: showSlider,
    login_slider_size: size,
    pictures = [],
  } = useSelector(getAppSettings) ?? {}
  const { width } = useWindowDimensions()
  if (text && !showSlider) {
    return (
      <View>
        <VrelHtml html={text} />
      </View>
    )
  }
  if (!pictures.length) return null
  const height = width * ((size && shapes.get(size)) || 1)
  return (
    <Carousel
      width={width}
      height={height}
      interval={SECONDS_PER_PICTURE}
      dot={<View style={style.swiperDotStyle} />}
      activeDot={<View style={style.swiperActiveDotStyle} />}
    >
      {pictures.map(({ image }, index) => (
        <FastImage key={index} styleName={size} accessible={false} source={{ uri: image }} style={{ width, height }} />
      ))}
    </Carousel>
  )
}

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
