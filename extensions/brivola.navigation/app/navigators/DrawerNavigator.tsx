import { platform } from '@app/device/platform'
import { type AnyProps, arrowKeys, bindStyle, type Style, TouchableOpacity } from '@app/kit'
import { createDrawerNavigator, DrawerContentScrollView, useDrawerStatus } from '@react-navigation/drawer'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { DRAWER } from 'brivola.application/app/names'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useBackToClose } from 'tarvik.core-ui/app/useBackToClose'
import { NoScreens } from '../folders/EmptyScreens'
import { HeaderMenuButton } from '../header/HeaderLeft'
import { HeaderBackButton } from '../header/headerParts'
import { NavigationBaseItem, type NavigationItemProps, titleOfItem } from '../items/NavigationBaseItem'
import { ext, NO_SCREENS } from '../names'
import { getCurrentRoute, goBack } from '../routing/container'
import type { ScreenProps } from '../routing/routeParams'
import { getRouteParams } from '../routing/routeParams'
import { t } from '../texts'
import { slideFromRight } from '../views/createStack'
import { useFocusInside, withoutRing } from '../views/focusInside'
import { aboveSystemBar, type LayoutProps } from '../views/lowerEdge'
import type { Navigator } from '../views/navigator'
import { createCustomStackNavigators } from './CustomStack'
import { createChildNavigators } from './createChildNavigators'
import { initialRouteName, isOpenedFromTop, type MainNavigatorProps } from './navigators'
import { pressShortcut, routeNameOf } from './pressShortcut'
import { centredTitle, hasScreenBehind, isFirstScreen, sceneStyle } from './screenOptions'

const DrawerItem = bindStyle(ext('DrawerItem'), ({ selected }: { selected?: boolean }) => (selected ? 'selected' : ''))<
  NavigationItemProps & { selected?: boolean }
>(({ selected, ...props }) => (
  <TouchableOpacity
    accessibilityRole="menuitem"
    accessibilityLabel={titleOfItem(props.shortcut)}
    accessibilityState={{ selected: Boolean(selected) }}
    testID={`drawerItem.${props.shortcut.id}`}
    style={props.style.item}
    onPress={() => props.onPress?.(props.shortcut)}
  >
    {NavigationBaseItem.renderIcon(props)}
    {NavigationBaseItem.renderText(props)}
  </TouchableOpacity>
))

interface DrawerProps extends AnyProps {
  parentShortcut: Shortcut
  hiddenShortcuts: string[]
}

/**
 * In browsers, the closed drawer is outside the window, but still rendered. Hiding it keeps the Tab key and screen readers from
 * reaching its buttons.
 */
const reach = (isOpen: boolean): object => ({
  visibility: isOpen ? 'visible' : 'hidden',
  transitionProperty: 'visibility',
  transitionDuration: isOpen ? '0ms' : '300ms',
})

/** The drawer's menu. It lists the children of the root shortcut. */
export function Drawer({ parentShortcut, hiddenShortcuts, ...contentProps }: DrawerProps) {
  const current = getRouteParams({ route: getCurrentRoute() }).shortcut?.navigationCanonicalName
  const isOpen = useDrawerStatus() === 'open'
  const menu = useFocusInside(!isOpen, true)
  useBackToClose(isOpen, () => contentProps.navigation.closeDrawer())
  const children = (parentShortcut.children ?? []).filter(({ id }) => !hiddenShortcuts.includes(id))
  function press(shortcut: Shortcut) {
    // If the entry's screen is already visible, nothing else closes the menu.
    contentProps.navigation.closeDrawer()
    pressShortcut(shortcut, true)
  }
  return (
    <View
      {...arrowKeys}
      ref={menu}
      role="menu"
      aria-label={t('headerMenuButtonLabel')}
      tabIndex={-1}
      style={[{ flex: 1 }, withoutRing, reach(isOpen)]}
    >
      <DrawerContentScrollView {...contentProps}>
        {children.map(child => (
          <DrawerItem
            key={routeNameOf(child)}
            {...parentShortcut.screens?.[0]?.settings}
            shortcut={child}
            selected={child.navigationCanonicalName === current}
            onPress={press}
          />
        ))}
      </DrawerContentScrollView>
    </View>
  )
}

/** The screen beside the drawer. In browsers, the Tab key can't reach it while the open drawer covers it. */
function BesideMenu({ children }: { children: ReactNode }) {
  const isCovered = useDrawerStatus() === 'open'
  const screen = useFocusInside(isCovered, false)
  return (
    <View ref={screen} {...(platform.browser && isCovered && { inert: true })} style={{ flex: 1 }}>
      {children}
    </View>
  )
}

const DrawerStack = createDrawerNavigator() as unknown as Navigator

const menuButton =
  ({ navigation }: ScreenProps) =>
  (headerProps: { tintColor?: Style }) => <HeaderMenuButton {...headerProps} navigation={navigation} />

function childOptions(props: ScreenProps) {
  const menu = menuButton(props)
  const menuOrBack = (headerProps: { canGoBack?: boolean; tintColor?: Style }) =>
    isFirstScreen(props) || !headerProps.canGoBack ? menu(headerProps) : <HeaderBackButton {...headerProps} />
  return { ...slideFromRight, ...centredTitle, headerLeft: menuOrBack }
}

const namedStackOptions = (props: ScreenProps) => ({
  ...centredTitle,
  headerLeft:
    getRouteParams(props).hasMenu || (isFirstScreen(props) && isOpenedFromTop(props, 'drawer'))
      ? menuButton(props)
      : (headerProps: object) => <HeaderBackButton {...headerProps} onPress={getRouteParams(props).onBack ?? goBack} />,
})

export const DrawerNavigator = bindStyle(DRAWER)<MainNavigatorProps>(
  ({ parentShortcut, hiddenShortcuts = [], screens, style }) => {
    const children = createChildNavigators(parentShortcut, DrawerStack, childOptions, hiddenShortcuts, screens)
    return (
      <DrawerStack.Navigator
        initialRouteName={initialRouteName(parentShortcut, children)}
        backBehavior="history"
        screenLayout={(props: LayoutProps) => <BesideMenu>{aboveSystemBar.screenLayout?.(props) ?? props.children}</BesideMenu>}
        screenOptions={(props: ScreenProps) => ({
          headerShown: false,
          drawerType: 'slide',
          // On further screens, a swipe from the left edge goes back.
          swipeEnabled: !hasScreenBehind(props),
          drawerStyle: style.menu,
          overlayAccessibilityLabel: t('headerCloseButtonLabel'),
          sceneStyle: sceneStyle(props),
        })}
        drawerContent={(props: AnyProps) => (
          <Drawer {...props} parentShortcut={parentShortcut} hiddenShortcuts={hiddenShortcuts} />
        )}
      >
        {children}
        {createCustomStackNavigators(DrawerStack, { screenOptions: namedStackOptions })}
        <DrawerStack.Screen name={NO_SCREENS} component={NoScreens} />
      </DrawerStack.Navigator>
    )
  },
)
