import { Button, bindStyle, Text } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { isAuthenticated } from 'tarvik.auth/app/state/selectors'
import { VrelIcon } from 'tarvik.vrelmont/app/buttons/VrelIcon'
import { modalQueueAdd } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { ext } from '../names'
import { t } from '../texts'

interface AccountNavigationBarItemProps {
  shortcut?: Shortcut
  navigation?: ScreenProps['navigation']
  styleName?: string
  style?: any
}

const belowIcon = { margin: 0, marginBottom: 3 }

/** A header's button that opens the customer's account above any screen. */
export const AccountNavigationBarItem = bindStyle(ext('AccountNavigationBarItem'))((props: AccountNavigationBarItemProps) => {
  const { shortcut, navigation, styleName = 'tight', style } = props
  const dispatch = useDispatch()
  if (!useSelector(isAuthenticated)) return null
  const open = () =>
    dispatch(
      modalQueueAdd({
        componentName: 'AccountNavigationBarView',
        componentProps: { navigation, shortcut, style },
        modalProps: {
          navBarTitle: t('navigationBarItem.navBarTitle'),
          animationIn: 'slideInUp',
          animationOut: 'slideOutDown',
          shouldShowShadow: true,
        },
      }),
    )
  const label = t('navigationBarItem.label')
  return (
    <Button
      testID="account.openModal"
      styleName={`clear ${styleName}`}
      hitSlop={12}
      accessibilityLabel={label}
      style={{ flexDirection: 'column', justifyContent: 'center', height: '100%', ...style.button }}
      onPress={open}
    >
      <VrelIcon iconName="user_profile" defaultIcon="user-profile" style={{ iconStyle: belowIcon, imageIconStyle: belowIcon }} />
      <Text allowFontScaling={false} style={style.navButtonText}>
        {label}
      </Text>
    </Button>
  )
})
