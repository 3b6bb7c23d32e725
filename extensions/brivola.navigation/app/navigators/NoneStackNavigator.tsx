import type { Shortcut } from 'brivola.application/app/configuration/types'
import { NoContent } from '../empty/EmptyScreens'
import { t } from '../texts'
import { createCustomStackNavigators } from './CustomStack'
import { createChildNavigators } from './createChildNavigators'
import { type MainNavigatorProps, startingChild } from './mainNavigation'
import { mainStack } from './navigators'
import { firstScreenOf, useShortcutRoutes } from './ShortcutStack'
import { backUnlessFirst, stackScreenOptions } from './screenOptions'

/** No menu at all: the screens of one shortcut. */
export function NoneStackNavigator({ parentShortcut, ...props }: MainNavigatorProps) {
  const shown = startingChild(parentShortcut) ?? parentShortcut.children?.[0]
  if (shown) return <StackOfShown {...props} shown={shown} />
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
    <Stack.Navigator initialRouteName={firstScreenOf(shown)} screenOptions={backUnlessFirst}>
      {routes}
      {createChildNavigators(shown, Stack, stackScreenOptions, hiddenShortcuts, screens)}
      {createCustomStackNavigators(Stack, undefined, { headerShown: false })}
    </Stack.Navigator>
  )
}
