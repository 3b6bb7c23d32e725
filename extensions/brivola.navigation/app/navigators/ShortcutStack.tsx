import type { Shortcut } from 'brivola.application/app/configuration/types'
import { useMemo } from 'react'
import { NoContent } from '../empty/EmptyScreens'
import { nextScreenId } from '../routing/routeParams'
import { collectShortcutScreens, type Screens, settingsOfScreen } from './collectShortcutScreens'
import { createChildNavigators } from './createChildNavigators'
import { type Navigator, routeKey, stackOfShortcut } from './navigators'
import { type ScreenOptions, shownWithDefaultHeader, stackScreenOptions, titleOf, withGlobalItems } from './screenOptions'

/** What the routes of a shortcut start with; made once, so that a screen keeps its id while the app draws anew. */
function routesOf(shortcut: Shortcut, screens: Screens) {
  const initial = shortcut.screens?.[0]?.canonicalName
  return collectShortcutScreens(shortcut, screens).map(({ name, component }) => ({
    name,
    component,
    getId: routeKey,
    initialParams: {
      screenSettings: settingsOfScreen(shortcut, name),
      isFirstScreen: name === initial,
      screenId: nextScreenId(name),
      ...(name === initial && { shortcut }),
    },
  }))
}

/** The screens of a shortcut as routes of a stack; the shortcut comes with the first one only. */
export function useShortcutRoutes(Stack: Navigator, shortcut: Shortcut, screens: Screens) {
  const routes = useMemo(() => routesOf(shortcut, screens), [shortcut, screens])
  const options = { ...titleOf(shortcut), ...shownWithDefaultHeader() }
  return routes.map(route => <Stack.Screen key={route.name} {...route} options={options} />)
}

interface ShortcutStackProps {
  shortcut: Shortcut
  screenOptions: ScreenOptions
  hiddenShortcuts: string[]
  screens: Screens
}

/** One shortcut with a history of its own: its screens, and the stacks of its children. */
export function ShortcutStack({ shortcut, screenOptions, hiddenShortcuts, screens }: ShortcutStackProps) {
  const Stack = stackOfShortcut(shortcut.id)
  const routes = useShortcutRoutes(Stack, shortcut, screens)
  const initial = shortcut.screens?.[0]?.canonicalName
  // The library throws at a navigator without routes and at an unknown first one.
  if (!routes.length) return <NoContent title={shortcut.title} />
  return (
    <Stack.Navigator
      initialRouteName={routes.some(({ key }) => key === initial) ? initial : undefined}
      screenOptions={withGlobalItems(screenOptions)}
    >
      {routes}
      {createChildNavigators(shortcut, Stack, stackScreenOptions, hiddenShortcuts, screens)}
    </Stack.Navigator>
  )
}
