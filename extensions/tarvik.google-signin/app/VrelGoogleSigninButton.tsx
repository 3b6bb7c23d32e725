import { googleSignIn } from '@app/device/sign-in-google'
import { withTimeout } from '@app/device/with-timeout'
import { useBusy, useOnce } from '@app/framework'
import { bindStyle, Text } from '@app/kit'
import { kindOf, readFailure } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { noteScreen } from 'brivola.navigation/app/routing/container'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import type { SocialLoginButtonProps } from 'tarvik.auth/app/login/loginOptions'
import { loginWithGoogle } from 'tarvik.auth/app/login/loginRequests'
import { DIALOG_TIME } from 'tarvik.auth/app/login/providerTime'
import { TermsButton, termsClosed } from 'tarvik.auth/app/terms/TermsButton'
import logo from './assets/images/g-logo.png'
import { configureGoogleSignIn } from './google'
import { ext } from './names'
import { t } from './texts'

const GREY = '#757575'

/** Signs in with a Google account once the customer has accepted the terms. */
export const VrelGoogleSigninButton = bindStyle(ext('VrelGoogleSigninButton'))<SocialLoginButtonProps>(({ style, ...props }) => {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy()
  const settings = useSelector(state => getVrelSettings(state, 'auth'))
  // Runs each time the button mounts, but not when the settings change.
  useOnce(() => configureGoogleSignIn(settings))

  /** Shows no alert if the customer has cancelled. */
  function explain(error: unknown) {
    console.log('The Google sign-in failed:', kindOf(error))
    if (readFailure(error).code !== 'cancelled') props.handleLoginFailed?.(undefined)
  }
  async function askGoogle() {
    await termsClosed()
    const token = await withTimeout(DIALOG_TIME, googleSignIn.signIn())
    if (!token) throw new Error('Google gave no id token')
    return token
  }
  async function signIn() {
    const isOpen = noteScreen()
    const token = await askGoogle().catch(explain)
    if (!token || !isOpen()) return undefined
    try {
      return await dispatch(loginWithGoogle(token))
    } catch (error) {
      props.handleLoginFailed?.(error, 'google')
      return undefined
    }
  }
  return (
    <TermsButton
      buttonStyle={{ ...style.googleSigninButton, ...props.buttonStyle }}
      imageSource={logo}
      noTintColor
      iconStyle={props.buttonIconStyle}
      loading={isBusy}
      viewStyle={props.viewStyle}
      floatingIcon={props.floatingIcon}
      styleName={props.styleName}
      onAccept={() => run(signIn)}
    >
      <Text style={{ color: GREY, ...props.textStyle }}>
        {t(props.showRegisterMessage ? 'googleRegisterButtonText' : 'googleSignInButtonText')}
      </Text>
    </TermsButton>
  )
})
