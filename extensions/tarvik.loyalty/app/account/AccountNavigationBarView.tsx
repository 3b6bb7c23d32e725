import { Button, type StyleOf, Text, View } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { navigationRef } from 'brivola.navigation/app/routing/container'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useEffect, useState } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import type { GlobalModalProps } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { MaterialEditProfileScreen } from '../profile/MaterialEditProfileScreen'
import { t } from '../texts'
import { type AccountView, MaterialAccountScreen } from './MaterialAccountScreen'

interface AccountNavigationBarViewProps extends GlobalModalProps {
  shortcut?: Shortcut
  navigation?: ScreenProps['navigation']
  style?: StyleOf<'tarvik.loyalty.AccountNavigationBarItem'>
}

/**
 * Shows the account screen on top of any other, with three views: the customer's data, the form to change them, and the password.
 */
export function AccountNavigationBarView({ navigation, style, updateModalProps, closeModal }: AccountNavigationBarViewProps) {
  const [view, open] = useState<AccountView>('account')
  // The dialog would cover a screen that opens from a push message. The forms stay open, because the customer may be typing.
  useEffect(() => (view === 'account' ? navigationRef.addListener('state', closeModal) : undefined), [view, closeModal])

  useEffect(() => {
    const isAccount = view === 'account'
    const label = t(isAccount ? 'accessibilityLabels.headerEditButtonLabel' : 'navigationBarItem.backButtonText')
    const rightComponent = (
      <View styleName="horizontal h-end md-gutter-right">
        <Button
          testID={isAccount ? 'account.edit' : 'account.back'}
          styleName="tight clear"
          hitSlop={12}
          accessibilityLabel={label}
          onPress={() => open(isAccount ? 'edit' : 'account')}
        >
          {isAccount ? (
            <VrelIcon iconName="edit_profile" defaultIcon="edit" />
          ) : (
            <Text allowFontScaling={false} style={style?.buttonText}>
              {label}
            </Text>
          )}
        </Button>
      </View>
    )
    updateModalProps({ rightComponent })
  }, [view, style, updateModalProps])

  if (view === 'edit') return <MaterialEditProfileScreen navigation={navigation} onClose={() => open('account')} />
  return (
    <MaterialAccountScreen navigation={navigation} closeModal={closeModal} showPasswordView={view === 'password'} open={open} />
  )
}
