import { bindStyle } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { ModalButton } from 'tarvik.vrelmont/app/navigation/ModalButton'
import { ext } from '../names'
import { t } from '../texts'

interface AccountNavigationBarItemProps {
  shortcut?: Shortcut
  navigation?: ScreenProps['navigation']
  styleName?: string
}

/** A button for headers that opens the account screen on top of any other. */
export const AccountNavigationBarItem = bindStyle(ext('AccountNavigationBarItem'))<AccountNavigationBarItemProps>(props => {
  const { shortcut, navigation, styleName, style } = props
  if (!useSelector(isAuthenticated)) return null
  const modal = {
    componentName: 'AccountNavigationBarView',
    componentProps: { navigation, shortcut, style },
    modalProps: {
      navBarTitle: t('navigationBarItem.navBarTitle'),
      animation: 'slide',
      shouldShowShadow: true,
    },
  }
  return (
    <ModalButton
      testID="account.openModal"
      label={t('navigationBarItem.label')}
      iconName="user_profile"
      defaultIcon="user-profile"
      {...{ modal, styleName, style }}
    />
  )
})
