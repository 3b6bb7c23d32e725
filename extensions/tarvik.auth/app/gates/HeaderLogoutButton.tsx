import { showAlert } from '@app/device/alert'
import { variable, withAlpha } from '@app/kit'
import { HeaderIconButton, type HeaderIconButtonProps } from 'brivola.navigation/app/header/headerParts'
import { t } from '../texts'
import { useLogout } from './useLogout'

const LOGOUT_DELAY_MS = 100

/** For steps that a signed-in customer must complete before they use the app. They can only leave such a step by signing out. */
export function HeaderLogoutButton(props: Partial<HeaderIconButtonProps>) {
  const { leave } = useLogout(LOGOUT_DELAY_MS)
  const text = (name: 'alertTitle' | 'alertMessage' | 'alertCancelButtonText' | 'alertOkButtonText') =>
    t(`loginFlow.verificationModeLogoutButton.${name}`)
  const ask = () =>
    showAlert(
      text('alertTitle'),
      text('alertMessage'),
      [{ text: text('alertCancelButtonText') }, { text: text('alertOkButtonText'), style: 'destructive', onPress: leave }],
      { cancelable: true },
    )
  return (
    <HeaderIconButton
      {...props}
      iconName="close"
      accessibilityLabel={text('alertOkButtonText')}
      tintColor={{ color: withAlpha(variable('brivola.navigation.navBarIconsColor'), 0.8) }}
      onPress={ask}
    />
  )
}
