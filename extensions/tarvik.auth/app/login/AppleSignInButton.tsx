import { showAlert } from '@app/device/alert'
import { appleSignIn } from '@app/device/sign-in-apple'
import { withTimeout } from '@app/device/with-timeout'
import { useBusy } from '@app/framework'
import { bindStyle, Text } from '@app/kit'
import { readFailure } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { noteScreen } from 'brivola.navigation/app/routing/container'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import blackMark from '../assets/images/apple-black.png'
import whiteMark from '../assets/images/apple-white.png'
import { ext } from '../names'
import { TermsButton, termsClosed } from '../terms/TermsButton'
import { t } from '../texts'
import type { SocialLoginButtonProps } from './loginOptions'
import { loginWithApple } from './loginRequests'
import { DIALOG_TIME } from './providerTime'

const looks = {
  light: { face: { backgroundColor: '#fff', borderColor: '#e5e5e5' }, text: '#000', tint: 'black', picture: blackMark },
  dark: { face: { backgroundColor: '#000', borderColor: '#000' }, text: '#fff', tint: 'white', picture: whiteMark },
}

const explanations = new Map<string | undefined, Parameters<typeof t>[0]>([
  ['1001', 'appleSignInButton.appleAuthCanceledError'],
  ['1002', 'appleSignInButton.appleAuthInvalidResponseError'],
  ['1003', 'appleSignInButton.appleAuthNotHandledError'],
  ['1004', 'appleSignInButton.appleAuthFailedError'],
])

export const resolveAppleErrorMessage = (code?: string): string =>
  t(explanations.get(code) ?? 'appleSignInButton.appleAuthUnknownError')

/** Signs in with an Apple account once the customer has accepted the terms. */
export const AppleSignInButton = bindStyle(ext('AppleSignInButton'))<SocialLoginButtonProps>(props => {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy()
  const isDark = useSelector(state => getVrelSettings(state, 'auth')?.apple_login?.black_style)
  const look = looks[isDark ? 'dark' : 'light']

  async function signIn() {
    const isOpen = noteScreen()
    await termsClosed()
    const answer = await withTimeout(DIALOG_TIME, appleSignIn.request()).catch(error => {
      showAlert(t('appleSignInButton.unexpectedAuthErrorTitle'), resolveAppleErrorMessage(readFailure(error).code))
    })
    if (!answer || !isOpen()) return undefined
    const { givenName = '', familyName = '' } = answer.fullName ?? {}
    try {
      return await dispatch(loginWithApple(answer.identityToken, givenName, familyName, answer.authorizationCode))
    } catch (error) {
      props.onLoginFailed?.(error, 'apple')
      return undefined
    }
  }
  return (
    <TermsButton
      testID="auth.appleButton"
      buttonStyle={{ ...look.face, ...props.buttonStyle }}
      imageSource={look.picture}
      iconStyle={{ tintColor: look.tint, ...props.buttonIconStyle }}
      loading={isBusy}
      viewStyle={props.viewStyle}
      floatingIcon={props.floatingIcon}
      styleName={props.styleName}
      onAccept={() => run(signIn)}
    >
      <Text style={{ color: look.text, ...props.buttonTextStyle }}>
        {t(props.showRegisterMessage ? 'appleSignInButton.registerText' : 'appleSignInButton.buttonText')}
      </Text>
    </TermsButton>
  )
})
