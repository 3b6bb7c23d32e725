import { bindStyle, KeyboardAwareScrollView, type Styled } from '@app/kit'
import { useHiddenHeader } from 'brivola.navigation/app/header/useHiddenHeader'
import { Fragment } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FastImageBackground } from 'tarvik.core-ui/app/pictures/FastImage'
import { loginPieces } from '../../login/loginPieces'
import { type LoginScreenProps, useLogin } from '../../login/useLogin'
import { type LegalLinks, withShowLicenseLink } from '../../login/withShowLicenseLink'
import { ext } from '../../names'
import { loginRequired } from '../../protectedScreens/loginRequired'
import { LoginFrame } from '../LoginFrame'
import { LoginIntro } from '../LoginScreen'
import { renderEntry } from './components'
import { useCustomLogin } from './useCustomLogin'

const filling = { flex: 1 }

/** A login screen whose components the client has listed in the settings. */
function CustomLoginScreen({
  style,
  showLicenseLink,
  showAccessibilityStatementLink,
  ...props
}: LoginScreenProps & LegalLinks & Styled<'tarvik.auth.CustomLoginScreen'>) {
  const login = useLogin(props)
  const custom = useCustomLogin(props, login)
  const { components = [], hide_navigation_bar = false, render_intro = true, background_image } = custom.screen
  const { top } = useSafeAreaInsets()
  useHiddenHeader(props.navigation, hide_navigation_bar)

  const context = {
    custom,
    pieces: loginPieces(login),
    links: { showLicenseLink, showAccessibilityStatementLink },
    style,
  }
  const content = (
    <KeyboardAwareScrollView
      testID="scrollView"
      contentContainerStyle={{ ...(hide_navigation_bar && { paddingTop: top }), ...custom.screen.containerStyle }}
    >
      {render_intro && <LoginIntro />}
      {components.map((entry, index) => (
        <Fragment key={index}>{renderEntry(entry, context, index)}</Fragment>
      ))}
    </KeyboardAwareScrollView>
  )
  return (
    <LoginFrame testID="screen.login" isBusy={login.isLoading}>
      {background_image ? (
        <FastImageBackground source={{ uri: background_image }} style={filling}>
          {content}
        </FastImageBackground>
      ) : (
        content
      )}
    </LoginFrame>
  )
}

export default loginRequired(withShowLicenseLink(bindStyle(ext('CustomLoginScreen'))(CustomLoginScreen)), false)
