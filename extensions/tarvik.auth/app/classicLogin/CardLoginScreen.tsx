import { bindStyle, readableOn, ScrollView, type Styled, Text, View, variable } from '@app/kit'
import logo from '@client/pictures/card-login.png'
import { useHiddenHeader } from 'brivola.navigation/app/header/useHiddenHeader'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getStore } from 'brivola.redux/app/store'
import { useWindowDimensions } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { getClassicRegisterScreen } from '../login/loginChoice'
import { isOffered } from '../login/loginOptions'
import type { LoginScreenProps } from '../login/useLogin'
import { type LegalLinks, withShowLicenseLink } from '../login/withShowLicenseLink'
import { ext } from '../names'
import { loginRequired } from '../protectedScreens/loginRequired'
import { t } from '../texts'
import { BaseLoginScreen } from './BaseLoginScreen'

const WHITE = '#FFFFFF'
const LOGO_MARGIN = 160
const MAX_LOGO_WIDTH = 320

const buttonLook = { styleName: 'general lg-vrel-button', fullWidth: false }
const centred = { textAlign: 'center' }
const plate = { backgroundColor: WHITE, borderRadius: 12, padding: 12 }

function AccountBenefits({ color }: { color: string }) {
  return (
    <View styleName="h-center" style={{ marginTop: 35 }}>
      <View style={{ width: '70%', marginHorizontal: 50 }}>
        <Text style={{ ...centred, color, fontSize: 15, lineHeight: 18 }}>{t('cardLoginScreen.infoText')}</Text>
      </View>
    </View>
  )
}

const EmailLogin = ({ color }: { color: string }) => (
  <>
    <Text style={{ ...centred, color, fontSize: 15, marginBottom: 6 }}>{t('loginScreen.alreadyHaveAnAccount')}</Text>
    <VrelButton
      {...buttonLook}
      testID="auth.emailLoginButton"
      onPress={() => navigateTo(ext('EmailLoginScreen'), { showNewDesign: true })}
    >
      <Text>{t('loginButtonText')}</Text>
    </VrelButton>
    <Text style={{ ...centred, color, fontSize: 13, marginVertical: 15 }}>{t('loginScreen.loginOr')}</Text>
  </>
)

const RegisterButton = () => (
  <VrelButton
    {...buttonLook}
    styleName={`${buttonLook.styleName} secondary`}
    floatingIcon
    testID="auth.registerButton"
    defaultIcon="email"
    iconName="register"
    viewStyle={{ marginBottom: 10 }}
    onPress={() => navigateTo(getClassicRegisterScreen(getStore().getState()))}
  >
    <Text style={{ marginHorizontal: 50 }}>{t('registerButtonText')}</Text>
  </VrelButton>
)

/** A login that promotes the digital customer card. */
function CardLoginScreen({
  showLicenseLink,
  showAccessibilityStatementLink,
  ...props
}: LoginScreenProps & LegalLinks & Styled<'tarvik.auth.CardLoginScreen'>) {
  const { width } = useWindowDimensions()
  const { top } = useSafeAreaInsets()
  useHiddenHeader(props.navigation)

  const color = variable('text.color')
  const isDark = readableOn(variable('backgroundColor'), '#000000', '') === ''
  const linkStyle = { marginTop: 10 }
  return (
    <BaseLoginScreen
      {...props}
      renderContent={(_, login) => (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ flexGrow: 1, paddingTop: top }}>
          <View styleName="lg-gutter-vertical flexible vertical h-center v-center">
            {/* The logo needs a light background. */}
            <View style={isDark ? plate : undefined}>
              <ScalableImage
                source={logo}
                width={Math.min(width - LOGO_MARGIN, MAX_LOGO_WIDTH)}
                style={{ alignSelf: 'center' }}
              />
            </View>
            <AccountBenefits color={color} />
          </View>
          <View style={{ marginVertical: 20 }}>
            {login.settings.config.providers?.email?.enabled !== false && <EmailLogin color={color} />}
            {isOffered('register', login.settings) && <RegisterButton />}
            {showLicenseLink(linkStyle)}
            {showAccessibilityStatementLink(linkStyle)}
          </View>
        </ScrollView>
      )}
    />
  )
}

export default loginRequired(withShowLicenseLink(bindStyle(ext('CardLoginScreen'))(CardLoginScreen)), false)
