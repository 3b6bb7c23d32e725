import { Button, bindStyle, Icon } from '@app/kit'
import { createDrawerNavigator } from '@react-navigation/drawer'
import { DrawerActions } from '@react-navigation/native'
import { NoScreens } from '../empty/EmptyScreens'
import { HeaderBackButton } from '../header/HeaderButtons'
import { DRAWER, NO_SCREENS } from '../names'
import { goBack } from '../routing/container'
import type { ScreenProps } from '../routing/routeParams'
import { getRouteParams } from '../routing/routeParams'
import { t } from '../texts'
import { slideFromRight } from '../views/createStack'
import type { Navigator } from '../views/navigator'
import { createCustomStackNavigators } from './CustomStack'
import { createChildNavigators } from './createChildNavigators'
import { Drawer } from './Drawer'
import { initialRouteName, isOpenedFromTop, type MainNavigatorProps } from './mainNavigation'
import { centredTitle, isFirstScreen, sceneStyle } from './screenOptions'

const DrawerStack = createDrawerNavigator() as unknown as Navigator

const menuButton =
  ({ navigation }: ScreenProps) =>
  ({ tintColor }: { tintColor?: any }) => (
    <Button
      styleName="clear tight"
      testID="button.drawer"
      accessibilityLabel={t('headerMenuButtonLabel')}
      onPress={() => navigation.dispatch(DrawerActions.toggleDrawer())}
    >
      <Icon name="sidebar" style={tintColor} />
    </Button>
  )

function childOptions(props: ScreenProps) {
  const menu = menuButton(props)
  const menuOrBack = (headerProps: { canGoBack?: boolean; tintColor?: any }) =>
    isFirstScreen(props) || !headerProps.canGoBack ? menu(headerProps) : <HeaderBackButton {...headerProps} />
  return { ...slideFromRight, ...centredTitle, headerLeft: menuOrBack }
}

const namedStackOptions = (props: ScreenProps) => ({
  ...centredTitle,
  headerLeft:
    getRouteParams<{ hasMenu?: boolean }>(props).hasMenu || (isFirstScreen(props) && isOpenedFromTop(props, 'drawer'))
      ? menuButton(props)
      : (headerProps: object) => <HeaderBackButton {...headerProps} onPress={getRouteParams(props).onBack ?? goBack} />,
})

export const DrawerNavigator = bindStyle(DRAWER)(
  ({ parentShortcut, hiddenShortcuts = [], screens, style }: MainNavigatorProps & { style?: any }) => {
    const children = createChildNavigators(parentShortcut, DrawerStack, childOptions, hiddenShortcuts, screens)
    return (
      <DrawerStack.Navigator
        initialRouteName={initialRouteName(parentShortcut, children)}
        backBehavior="history"
        screenOptions={(props: ScreenProps) => ({
          headerShown: false,
          drawerType: 'slide',
          drawerStyle: style.menu,
          overlayAccessibilityLabel: t('headerCloseButtonLabel'),
          sceneStyle: sceneStyle(props),
        })}
        drawerContent={(props: any) => <Drawer {...props} parentShortcut={parentShortcut} hiddenShortcuts={hiddenShortcuts} />}
      >
        {children}
        {createCustomStackNavigators(DrawerStack, { screenOptions: namedStackOptions })}
        <DrawerStack.Screen name={NO_SCREENS} component={NoScreens} />
      </DrawerStack.Navigator>
    )
  },
)
