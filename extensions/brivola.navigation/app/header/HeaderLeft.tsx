import { Button, Icon, type Style, View } from '@app/kit'
import { DrawerActions } from '@react-navigation/native'
import { additions } from '../additions'
import type { ScreenProps } from '../routing/routeParams'
import { t } from '../texts'
import { HeaderBackButton } from './headerParts'

interface HeaderLeftProps extends Pick<ScreenProps, 'navigation'> {
  canGoBack?: boolean
  tintColor?: Style
}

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

/** The left side of a header: a back button, or the drawer's menu button and any item from an extension. */
export function HeaderLeft(props: HeaderLeftProps) {
  if (props.canGoBack) return <HeaderBackButton {...props} />
  const { headerLeft } = additions.headerItems()
  const hasMenu = props.navigation.getParent()?.getState()?.type === 'drawer'
  return (
    <View styleName="horizontal v-center" style={{ gap: 12 }}>
      {hasMenu && <HeaderMenuButton {...props} />}
      {headerLeft?.(props)}
    </View>
  )
}
