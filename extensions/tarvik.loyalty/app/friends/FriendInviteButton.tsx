import { type Style, Text } from '@app/kit'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { ModalScreens, NavigationStacks, openInModal } from 'brivola.navigation/app/routing/stacks'
import { useSelector } from 'brivola.redux/app/state'
import { useThemeVariables } from 'brivola.theme/app/useThemeVariables'
import { StyleSheet } from 'react-native'
import { VrelButton, type VrelButtonProps } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ext } from '../names'
import { t } from '../texts'
import { getInviteSettings } from './shareInvitation'

interface FriendInviteButtonProps extends Partial<VrelButtonProps> {
  isPrimary?: boolean
  labelStyles?: object
  customLabel?: string
}

/**
 * Opens the screen for inviting friends: as a modal if it is registered as one, otherwise in the stack that contains all screens.
 */
function openInvitations() {
  const screen = ext('FriendInviteScreen')
  const isModal = ModalScreens.isRegistered(screen)
  if (isModal) openInModal(screen)
  else NavigationStacks.openStack(NAV_APP_SCREENS_STACK, {}, screen)
}

export function FriendInviteButton({ isPrimary = true, labelStyles, customLabel, ...buttonProps }: FriendInviteButtonProps) {
  const settings = useSelector(getInviteSettings)
  const theme = useThemeVariables() as Style
  if (!settings) return null
  const colours = {
    backgroundColor: isPrimary ? theme.primaryButtonBackgroundColor : theme.secondaryButtonBackgroundColor,
    borderColor: theme.primaryButtonBackgroundColor,
    borderWidth: theme.buttonBaseBorderWidth || StyleSheet.hairlineWidth,
  }
  const color = isPrimary ? theme.primaryButtonText?.color : theme.secondaryButtonTextColor
  return (
    <VrelButton
      testID="FRIEND_INVITE_BUTTON"
      viewStyle={{ marginVertical: 12 }}
      buttonStyle={colours}
      onPress={openInvitations}
      {...buttonProps}
    >
      <Text testID="FRIEND_INVITE_BUTTON_TEXT" style={{ color, ...labelStyles }}>
        {customLabel || t('friendInviteButtonPointText', { count: settings.inviter_accept_points ?? 0 })}
      </Text>
    </VrelButton>
  )
}
