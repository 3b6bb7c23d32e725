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

/**
 * What stands at the left of a bar: the way back, or the client's own item. A menu beside the screens keeps its button, which is
 * a browser's only way there.
 */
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
