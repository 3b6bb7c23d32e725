import { lazyPart } from '@app/framework'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { DRAWER, TAB_BAR } from 'brivola.application/app/names'
import type { ComponentType } from 'react'
import { StatusBar } from 'react-native'
import { additions } from '../additions'
import { NoContent, NoScreens } from '../folders/EmptyScreens'
import { HeaderStyles } from '../header/headerStyles'
import { GRID_STACK, MODAL, NO_CONTENT, NO_SCREENS, NONE, ROOT_STACK } from '../names'
import { createRootCustomStackNavigators } from '../navigators/CustomStack'
import { ModalNavigator } from '../navigators/ModalNavigator'
import { type MainNavigatorProps, mainStack, nestedRouteKey } from '../navigators/navigators'
import type { Screens } from '../navigators/ShortcutStack'
import { NoneStackNavigator, StackNavigator } from '../navigators/StackNavigators'
import { TabBarNavigator } from '../navigators/TabBarNavigator'
import { slideFromRight } from '../views/createStack'
import { aboveSystemBar } from '../views/lowerEdge'

// Loaded on demand, because few clients use the drawer and its library is large.
const DrawerNavigator = lazyPart(async () => (await import('../navigators/DrawerNavigator')).DrawerNavigator)

const navigators: Record<string, ComponentType<MainNavigatorProps>> = {
  [DRAWER]: DrawerNavigator,
  [TAB_BAR]: TabBarNavigator,
  [NONE]: NoneStackNavigator,
}

interface NavigationTreeProps {
  firstShortcut?: Shortcut
  shortcuts: Shortcut[]
  screens: Screens
  hiddenShortcuts: string[]
}

/** Draws the main navigation: a tab bar, for example, if that is the root shortcut's first screen. The default is a stack. */
function MainNavigation({ parent, ...props }: { parent: Shortcut; screens: Screens; hiddenShortcuts: string[] }) {
  const chosen = parent.screens![0]!.canonicalName
  const Main = navigators[chosen] ?? StackNavigator
  return (
    <>
      <Main parentShortcut={parent} {...props} />
      {chosen === NONE ? null : <additions.OverNavigation />}
    </>
  )
}

function RootStack({ firstShortcut, shortcuts, ...props }: NavigationTreeProps) {
  const Stack = mainStack('root')
  const parent = shortcuts.find(({ id }) => id === firstShortcut?.id)
  const chosen = parent?.screens?.[0]?.canonicalName
  return (
    <Stack.Navigator {...aboveSystemBar} screenOptions={{ headerShown: false }}>
      {parent && chosen ? (
        <Stack.Screen name={Object.hasOwn(navigators, chosen) ? chosen : GRID_STACK}>
          {() => <MainNavigation parent={parent} {...props} />}
        </Stack.Screen>
      ) : null}
      <Stack.Screen name={NO_SCREENS} component={NoScreens} />
      <Stack.Screen name={NO_CONTENT} component={NoContent} />
      {createRootCustomStackNavigators(Stack)}
    </Stack.Navigator>
  )
}

export function NavigationTree(props: NavigationTreeProps) {
  const Stack = mainStack('outer')
  return (
    <>
      <StatusBar animated barStyle={HeaderStyles?.statusBarStyle} />
      <Stack.Navigator {...aboveSystemBar} screenOptions={{ presentation: 'modal', headerShown: false, ...slideFromRight }}>
        <Stack.Screen name={ROOT_STACK}>{() => <RootStack {...props} />}</Stack.Screen>
        <Stack.Screen name={MODAL} getId={nestedRouteKey}>
          {() => <ModalNavigator screens={props.screens} />}
        </Stack.Screen>
      </Stack.Navigator>
    </>
  )
}
