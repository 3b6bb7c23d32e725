import { useBusy } from '@app/framework'
import { bindStyle, Text } from '@app/kit'
import { noteScreen } from 'brivola.navigation/app/routing/container'
import { useDispatch } from 'brivola.redux/app/state'
import { isLoginRefused } from 'tarvik.auth/app/login/authService'
import type { SocialLoginButtonProps } from 'tarvik.auth/app/login/loginOptions'
import { loginWithFacebook } from 'tarvik.auth/app/login/loginRequests'
import { TermsButton, termsClosed } from 'tarvik.auth/app/terms/TermsButton'
import logo from './assets/images/f-logo.png'
import { ext } from './names'
import { getToken, initializeSdk } from './sdk'
import { t } from './texts'

const BLUE = '#4267B2'
const WHITE = '#fff'

/** True if the server has refused the customer's Facebook account. The next attempt lets them choose another one. */
let isRefused = false

/** Signs in with a Facebook account once the customer has accepted the terms. */
export const FacebookButton = bindStyle(ext('FacebookButton'))<SocialLoginButtonProps>(props => {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy()

  async function logIn(token: string) {
    try {
      const result = await dispatch(loginWithFacebook(token))
      isRefused = false
      return result
    } catch (error) {
      isRefused = isLoginRefused(error)
      props.handleLoginFailed?.(error, 'facebook')
      return undefined
    }
  }
  async function signIn() {
    const isOpen = noteScreen()
    await Promise.all([initializeSdk(), termsClosed()])
    let token: string | undefined
    try {
      token = await getToken(!isRefused)
    } catch (error) {
      return props.handleLoginFailed?.(error)
    }
    return token && isOpen() ? logIn(token) : undefined
  }
  return (
    <TermsButton
      testID="button.facebookLogin"
      buttonStyle={{ backgroundColor: BLUE, borderColor: BLUE, ...props.buttonStyle }}
      imageSource={logo}
      iconStyle={{ tintColor: WHITE, ...props.buttonIconStyle }}
      loading={isBusy}
      viewStyle={props.viewStyle}
      floatingIcon={props.floatingIcon}
      styleName={props.styleName}
      onAccept={() => run(signIn)}
    >
      <Text style={{ color: WHITE, ...props.buttonTextStyle }}>
        {t(props.showRegisterMessage ? 'facebookRegisterButtonText' : 'facebookLoginButtonText')}
      </Text>
    </TermsButton>
  )
})
