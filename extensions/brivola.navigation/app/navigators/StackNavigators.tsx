import type { Shortcut } from 'brivola.application/app/configuration/types'
import { NoContent, NoScreens } from '../folders/EmptyScreens'
import { HeaderStyles } from '../header/headerStyles'
import { t } from '../texts'
import { slideFromRight } from '../views/createStack'
import { createCustomStackNavigators } from './CustomStack'
import { createChildNavigators } from './createChildNavigators'
import { type MainNavigatorProps, mainStack, startingChild } from './navigators'
import { firstScreenOf, useShortcutRoutes } from './ShortcutStack'
import { backUnlessFirst, centredTitle, stackScreenOptions, titleOf, withGlobalItems } from './screenOptions'

const noHeader = { headerShown: false }

/** The main navigation for clients whose first screen is a folder. The folder's children open on top of it. */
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
        options={withGlobalItems(props => ({ ...titleOf(props), headerShown: true, headerLeft: () => null }))}
      />
      {createChildNavigators(parentShortcut, Stack, stackScreenOptions, hiddenShortcuts, screens, noHeader)}
      {createCustomStackNavigators(Stack)}
    </Stack.Navigator>
  )
}

/** The main navigation for clients without a menu. It shows the screens of a single shortcut. */
export function NoneStackNavigator({ parentShortcut, ...props }: MainNavigatorProps) {
  const visible = parentShortcut.children?.filter(({ id }) => !props.hiddenShortcuts?.includes(id))
  const shown = startingChild({ ...parentShortcut, children: visible }) ?? visible?.[0]
  if (shown) return <StackOfShown key={shown.id} {...props} shown={shown} />
  const Stack = mainStack('none')
  return (
    <Stack.Navigator>
      <Stack.Screen name={t('noContentScreenName')} component={NoContent} />
    </Stack.Navigator>
  )
}

function StackOfShown({
  shown,
  hiddenShortcuts = [],
  screens,
}: Omit<MainNavigatorProps, 'parentShortcut'> & { shown: Shortcut }) {
  const Stack = mainStack('none')
  const routes = useShortcutRoutes(Stack, shown, screens)
  return (
    <Stack.Navigator initialRouteName={firstScreenOf(shown)} screenOptions={withGlobalItems(backUnlessFirst)}>
      {routes}
      {createChildNavigators(shown, Stack, stackScreenOptions, hiddenShortcuts, screens)}
      {createCustomStackNavigators(Stack, undefined, { headerShown: false })}
    </Stack.Navigator>
  )
}
