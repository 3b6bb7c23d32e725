import { Button, Icon, type Style } from '@app/kit'
import { DrawerActions } from '@react-navigation/native'
import { additions } from '../additions'
import type { ScreenProps } from '../routing/routeParams'
import { t } from '../texts'
import { HeaderBackButton } from './headerParts'

interface HeaderLeftProps extends Pick<ScreenProps, 'navigation'> {
  canGoBack?: boolean
  tintColor?: Style
}

/** Opens the menu that lies beside the screens. */
export const HeaderMenuButton = ({ navigation, tintColor }: HeaderLeftProps) => (
  <Button
    styleName="clear tight"
    testID="button.drawer"
    accessibilityLabel={t('headerMenuButtonLabel')}
    onPress={() => navigation.dispatch(DrawerActions.toggleDrawer())}
  >
    <Icon name="sidebar" style={tintColor} />
  </Button>
)

/** For screens that put a button of their own at the left: what would stand there without it. */
export function HeaderLeft(props: HeaderLeftProps) {
  if (props.canGoBack) return <HeaderBackButton {...props} />
  const { headerLeft } = additions.headerItems()
  if (headerLeft) return headerLeft(props)
  return props.navigation.getParent()?.getState()?.type === 'drawer' ? <HeaderMenuButton {...props} /> : null
}
