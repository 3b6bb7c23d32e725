import { platform } from '@app/device/platform'
import { NoScreens } from '../empty/EmptyScreens'
import { HeaderStyles } from '../header/headerStyles'
import { slideFromRight } from '../views/createStack'
import { createCustomStackNavigators } from './CustomStack'
import { createChildNavigators } from './createChildNavigators'
import type { MainNavigatorProps } from './mainNavigation'
import { mainStack } from './navigators'
import { centredTitle, stackScreenOptions, titleOf } from './screenOptions'

const noHeader = { headerShown: false }

/** The root shortcut's folder as the first screen, its children opening above it. */
export function StackNavigator({ parentShortcut, hiddenShortcuts = [], screens }: MainNavigatorProps) {
  const Stack = mainStack('grid')
  const root = parentShortcut.screens?.[0]
  const Folder = (root && Object.hasOwn(screens, root.canonicalName) && screens[root.canonicalName]) || NoScreens
  return (
    <Stack.Navigator screenOptions={{ ...noHeader, ...HeaderStyles?.default, ...slideFromRight, ...centredTitle }}>
      <Stack.Screen
        name="root_layout"
        component={Folder}
        initialParams={{ shortcut: parentShortcut, screenSettings: root?.settings ?? {}, isRootScreen: true }}
        options={{
          ...titleOf(parentShortcut),
          headerShown: true,
          headerLeft: () => null,
          ...(platform.os !== 'ios' && { headerStatusBarHeight: 0 }),
        }}
      />
      {createChildNavigators(parentShortcut, Stack, stackScreenOptions, hiddenShortcuts, screens, noHeader)}
      {createCustomStackNavigators(Stack)}
    </Stack.Navigator>
  )
}
