import { showAlert } from '@app/device/alert'
import { bindStyle, Text } from '@app/kit'
import type { Dispatch } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { openLogin } from 'tarvik.auth/app/login/openLogin'
import { useIsDeviceUser } from 'tarvik.auth/app/profile/deviceUser'
import { logoutAction } from 'tarvik.auth/app/state/actions'
import { t as authText } from 'tarvik.auth/app/texts'
import { VrelButton, type VrelButtonProps } from 'tarvik.core-ui/app/buttons/VrelButton'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { ext } from '../names'
import { t } from '../texts'

/** Delay before signing out, so that an open dialog can close before the app restarts. */
export const PAUSE_SECONDS = 0.1

interface LogoutTexts {
  alertTitle?: string
  alertMessage?: string
  alertCancelButtonText?: string
  alertOkButtonText?: string
}

/** Asks for confirmation, then signs the customer out. */
export function askToLogOut(dispatch: Dispatch, texts: LogoutTexts = {}, beforeLogout?: () => void) {
  async function logOut() {
    beforeLogout?.()
    await delay(PAUSE_SECONDS)
    dispatch(logoutAction())
  }
  showAlert(
    texts.alertTitle ?? t('accountScreen.logoutAlertTitle'),
    texts.alertMessage ?? t('accountScreen.logoutAlertText'),
    [
      { text: texts.alertCancelButtonText ?? t('accountScreen.logoutAlertCancel'), style: 'cancel' },
      { text: texts.alertOkButtonText ?? t('accountScreen.logoutAlertAccept'), onPress: logOut },
    ],
    { cancelable: false },
  )
}

/**
 * Returns the props of the account's button for signing out. Customers who use the app without registering can sign in instead,
 * because signing out would only lead them back to the same account.
 */
export function useLogoutButton(closeAccount?: () => void) {
  const dispatch = useDispatch()
  const { isDeviceUser } = useIsDeviceUser()
  if (!isDeviceUser) {
    const onPress = () => askToLogOut(dispatch, {}, closeAccount)
    return { testID: 'button.logout', text: t('accountScreen.logoutButtonText'), onPress }
  }
  function onPress() {
    closeAccount?.()
    openLogin()
  }
  return { testID: 'button.login', text: authText('profileHeader.completeProfileText'), onPress }
}

interface LogoutComponentProps extends LogoutTexts, Partial<Omit<VrelButtonProps, 'style'>> {
  buttonText?: string
}

/**
 * A button that signs the customer out. Hidden from customers who use the app without registering, because they have no login.
 */
export const LogoutComponent = bindStyle(ext('LogoutComponent'))<LogoutComponentProps>(props => {
  const { buttonText = t('accountScreen.logoutButtonText'), testID, style, ...others } = props
  const { alertTitle, alertMessage, alertCancelButtonText, alertOkButtonText, ...buttonProps } = others
  const dispatch = useDispatch()
  if (useIsDeviceUser().isDeviceUser) return null
  const texts = { alertTitle, alertMessage, alertCancelButtonText, alertOkButtonText }
  return (
    <VrelButton
      fullWidth
      {...buttonProps}
      testID={testID || 'button.logout'}
      viewStyle={{ paddingHorizontal: 15, ...style.container }}
      buttonStyle={style.button}
      onPress={() => askToLogOut(dispatch, texts)}
    >
      <Text style={style.text}>{buttonText}</Text>
    </VrelButton>
  )
})
