import { bindStyle } from '@app/kit'
import { TAB_BAR } from 'brivola.application/app/names'
import type { ReactElement } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { NoScreens } from '../folders/EmptyScreens'
import { HeaderBackButton } from '../header/headerParts'
import { TabBarItem } from '../items/TabBarItem'
import { goBack } from '../routing/container'
import type { ScreenProps } from '../routing/routeParams'
import { getRouteParams } from '../routing/routeParams'
import { createTabs } from '../views/createTabs'
import { WithoutLowerInset } from '../views/lowerEdge'
import { createCustomStackNavigators } from './CustomStack'
import { createChildNavigators } from './createChildNavigators'
import { initialRouteName, isOpenedFromTop, type MainNavigatorProps } from './navigators'
import { backUnlessFirst, centredTitle, isFirstScreen } from './screenOptions'

const Tabs = createTabs()
const MAX_TABS = 5

const namedStackOptions = (props: ScreenProps) => ({
  ...centredTitle,
  headerLeft:
    isFirstScreen(props) && isOpenedFromTop(props, 'tab')
      ? () => null
      : (headerProps: object) => <HeaderBackButton {...headerProps} onPress={getRouteParams(props).onBack ?? goBack} />,
})

/** Options for a tab that has no button, so only code can open it. */
const withoutButton = { tabBarButton: () => <TabBarItem selected={false} />, tabBarItemStyle: { display: 'none' } }

export const TabBarNavigator = bindStyle(TAB_BAR)<MainNavigatorProps>(
  ({ parentShortcut, hiddenShortcuts = [], screens, style }) => {
    const children = createChildNavigators(parentShortcut, Tabs, backUnlessFirst, hiddenShortcuts, screens).slice(0, MAX_TABS)
    const { bottom } = useSafeAreaInsets()
    if (!children.length) return <NoScreens />
    const { container = {} } = style
    return (
      <Tabs.Navigator
        initialRouteName={initialRouteName(parentShortcut, children)}
        backBehavior="history"
        screenLayout={({ children }: { children: ReactElement }) => <WithoutLowerInset>{children}</WithoutLowerInset>}
        screenOptions={{
          headerShown: false,
          tabBarActiveTintColor: style.activeTintColor,
          tabBarInactiveTintColor: style.inactiveTintColor,
          tabBarActiveBackgroundColor: style.activeBackgroundColor,
          tabBarInactiveBackgroundColor: style.inactiveBackgroundColor,
          // The navigation library's default height has no room for an icon above a title.
          tabBarStyle: { ...container, height: (container.minHeight ?? 0) + bottom },
        }}
      >
        {children}
        {createCustomStackNavigators(Tabs, { screenOptions: namedStackOptions }, withoutButton)}
      </Tabs.Navigator>
    )
  },
)
