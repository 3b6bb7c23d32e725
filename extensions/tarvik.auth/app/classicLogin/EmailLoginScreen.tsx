import { useBusy } from '@app/framework'
import { bindStyle, Divider, KeyboardAwareScrollView, Screen, type Styled, type StyleOf, Text } from '@app/kit'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import { Keyboard } from 'react-native'
import { OrDivider } from 'tarvik.core-ui/app/buttons/OrDivider'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { getStatusCode } from 'tarvik.vrelmont/app/errors/errorTexts'
import { alertFailure } from '../errorTexts'
import { TextField } from '../fields/TextField'
import { loginPieces } from '../login/loginPieces'
import { login as logIn } from '../login/loginRequests'
import { type LoginScreenProps, useLogin } from '../login/useLogin'
import { paramsForSentCode } from '../login/useOneTimeCode'
import { ext } from '../names'
import { loginRequired } from '../protectedScreens/loginRequired'
import { t } from '../texts'
import { PasswordResetLink } from './PasswordResetLink'

function usePasswordLogin() {
  const dispatch = useDispatch()
  const [username, setUsername] = useState('')
  const [password, setPassword] = useState('')
  const { isBusy, run } = useBusy()
  const isHere = useIsHere()

  async function send() {
    try {
      return await dispatch(logIn(username, password, false))
    } catch (error) {
      if (getStatusCode(error) !== 'REQUEST_EMAIL_OTP') return alertFailure(error)
      if (!isHere()) return
      navigateTo(ext('OTPScreen'), paramsForSentCode(username))
    }
  }
  function performLogin() {
    Keyboard.dismiss()
    if (username && password) run(send)
    else alertFailure('EMPTY_FIELDS')
  }
  return { username, setUsername, password, setPassword, isBusy, performLogin }
}

function EmailLoginScreen(props: LoginScreenProps & Styled<'tarvik.auth.EmailLoginScreen'>) {
  const { showNewDesign = false } = getRouteParams(props)
  const login = useLogin(props, t('loginButtonText'))
  const form = usePasswordLogin()
  const pieces = loginPieces(login)

  const floatingButtons = [
    pieces.renderFloatingFacebookLogin(),
    pieces.renderFloatingAppleLogin(),
    pieces.renderFloatingGoogleSigninButton(),
    pieces.renderFloatingFirebasePhoneAuthButton(),
  ].filter(Boolean)
  const buttons = [pieces.renderFacebookLogin(), pieces.renderAppleLogin(), pieces.renderGoogleSigninButton()].filter(Boolean)
  const fields = <EmailForm form={form} style={props.style} isLarge={showNewDesign} />
  return (
    <Screen testID="screen.login.email">
      <KeyboardAwareScrollView testID="scrollView">
        <Divider />
        {showNewDesign ? (
          <>
            {fields}
            {floatingButtons.length > 0 && <Or />}
            {floatingButtons}
          </>
        ) : (
          <>
            {buttons}
            {buttons.length > 0 && <Or />}
            {fields}
          </>
        )}
      </KeyboardAwareScrollView>
    </Screen>
  )
}

interface EmailFormProps {
  form: ReturnType<typeof usePasswordLogin>
  style: StyleOf<'tarvik.auth.EmailLoginScreen'>
  isLarge: boolean
}

const EmailForm = ({ form, style, isLarge }: EmailFormProps) => (
  <>
    <Divider styleName="line" />
    <TextField
      field={{
        type: 'email',
        label: t('emailLoginScreen.placeholderEmail'),
        testID: 'auth.input.email',
        inputProps: { autoFocus: true, autoComplete: 'username' },
      }}
      value={form.username}
      onChange={form.setUsername}
      style={style}
    />
    <Divider styleName="line" />
    <TextField
      field={{
        type: 'currentPassword',
        label: t('emailLoginScreen.placeholderPassword'),
        testID: 'auth.input.password',
        inputProps: { onSubmitEditing: form.performLogin },
      }}
      value={form.password}
      onChange={form.setPassword}
      style={style}
    />
    <Divider styleName="line" />
    <Divider />
    <VrelButton
      testID="auth.input.login"
      defaultIcon="email"
      iconName="email_login"
      floatingIcon={isLarge}
      styleName={isLarge ? 'general lg-vrel-button' : 'general md-vrel-button'}
      loading={form.isBusy}
      onPress={form.performLogin}
    >
      <Text>{t('loginButtonText')}</Text>
    </VrelButton>
    <PasswordResetLink username={form.username} />
  </>
)

const Or = () => (
  <>
    <OrDivider>{t('emailLoginScreen.orDivider')}</OrDivider>
    <Divider />
  </>
)

export default loginRequired(bindStyle(ext('EmailLoginScreen'))(EmailLoginScreen), false)
