import type { ScreenComponent } from '@app/framework'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { useMemo } from 'react'
import { Decorators } from '../decorators/Decorators'
import { NoContent } from '../folders/EmptyScreens'
import { NO_CONTENT } from '../names'
import type { ScreenProps } from '../routing/routeParams'
import type { Navigator } from '../views/navigator'
import { createChildNavigators } from './createChildNavigators'
import { routeKey, stackOfShortcut } from './navigators'
import { settingsOfScreen } from './pressShortcut'
import { type ScreenOptions, shownWithDefaultHeader, stackScreenOptions, titleOf, withGlobalItems } from './screenOptions'

export type Screens = Record<string, ScreenComponent>
interface NamedScreen {
  name: string
  component: ScreenComponent
}

/** Returns "tarvik.loyalty" for "tarvik.loyalty.LoyaltyScreen". */
export const getExtensionNameByScreenName = (screen = '') => screen.split('.').slice(0, 2).join('.')

/** Returns the screens that can open inside a shortcut: all screens of its extension, and those in `shortcut.screens`. */
export function collectShortcutScreens(shortcut: Shortcut, screens: Screens): NamedScreen[] {
  const prefix = `${getExtensionNameByScreenName(shortcut.canonicalName)}.`
  const own = Object.keys(screens).filter(name => name.startsWith(prefix))
  const named = shortcut.screens?.map(({ canonicalName }) => canonicalName) ?? []
  return [...new Set([...own, ...named])]
    .filter(name => Object.hasOwn(screens, name))
    .map(name => ({ name, component: screens[name]! }))
}

let emptyScreen: ScreenComponent | undefined
/** Returns the screen with the message "no content", decorated like all other screens. */
const getEmptyScreen = () => (emptyScreen ??= Decorators.getGlobalDecorator()?.(NoContent) ?? NoContent)

/** If the build lacks the shortcut's first screen, adds one in its place that shows a message and a back button. */
function withFirstScreen(screens: NamedScreen[], first: string): NamedScreen[] {
  return screens.some(({ name }) => name === first) ? screens : [{ name: first, component: getEmptyScreen() }, ...screens]
}

/** Returns the shortcut's routes with their initial parameters. */
function routesOf(shortcut: Shortcut, screens: Screens) {
  const initial = firstScreenOf(shortcut)
  return withFirstScreen(collectShortcutScreens(shortcut, screens), initial).map(({ name, component }) => ({
    name,
    component,
    getId: routeKey,
    initialParams: {
      screenSettings: settingsOfScreen(shortcut, name),
      isFirstScreen: name === initial,
      // Stays the same when the customer opens the screen again, because lists keep the chosen category under it.
      screenId: `${name}.${shortcut.id}`,
      ...(name === initial && { shortcut }),
    },
  }))
}

export const firstScreenOf = ({ screens }: Shortcut) => screens?.[0]?.canonicalName ?? NO_CONTENT

/** Returns a shortcut's screens as routes of a stack. Only the first one gets the shortcut itself as a parameter. */
export function useShortcutRoutes(Stack: Navigator, shortcut: Shortcut, screens: Screens) {
  const routes = useMemo(() => routesOf(shortcut, screens), [shortcut, screens])
  const options = (props: ScreenProps) => ({ ...titleOf(props, shortcut), ...shownWithDefaultHeader() })
  return routes.map(route => <Stack.Screen key={route.name} {...route} options={options} />)
}

interface ShortcutStackProps {
  shortcut: Shortcut
  screenOptions: ScreenOptions
  hiddenShortcuts: string[]
  screens: Screens
}

/** A stack with the screens of one shortcut and of its children. */
export function ShortcutStack({ shortcut, screenOptions, hiddenShortcuts, screens }: ShortcutStackProps) {
  const Stack = stackOfShortcut(shortcut.id)
  const routes = useShortcutRoutes(Stack, shortcut, screens)
  return (
    <Stack.Navigator initialRouteName={firstScreenOf(shortcut)} screenOptions={withGlobalItems(screenOptions)}>
      {routes}
      {createChildNavigators(shortcut, Stack, stackScreenOptions, hiddenShortcuts, screens)}
    </Stack.Navigator>
  )
}
