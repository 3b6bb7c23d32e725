import type { ScreenComponent } from '@app/framework'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { useMemo } from 'react'
import { Decorators } from '../decorators/Decorators'
import { NoContent } from '../folders/EmptyScreens'
import { NO_CONTENT } from '../names'
import { nextScreenId, type ScreenProps } from '../routing/routeParams'
import type { Navigator } from '../views/navigator'
import { createChildNavigators } from './createChildNavigators'
import { routeKey, stackOfShortcut } from './navigators'
import { type ScreenOptions, shownWithDefaultHeader, stackScreenOptions, titleOf, withGlobalItems } from './screenOptions'

export type Screens = Record<string, ScreenComponent>
interface NamedScreen {
  name: string
  component: ScreenComponent
}

/** "tarvik.loyalty.LoyaltyScreen" belongs to "tarvik.loyalty". */
export const getExtensionNameByScreenName = (screen = '') => screen.split('.').slice(0, 2).join('.')

/** Every screen of the shortcut's own extension, then those that it names itself. A screen that no extension has is left out. */
export function collectShortcutScreens(shortcut: Shortcut, screens: Screens): NamedScreen[] {
  const prefix = `${getExtensionNameByScreenName(shortcut.canonicalName)}.`
  const own = Object.keys(screens).filter(name => name.startsWith(prefix))
  const named = shortcut.screens?.map(({ canonicalName }) => canonicalName) ?? []
  return [...new Set([...own, ...named])]
    .filter(name => Object.hasOwn(screens, name))
    .map(name => ({ name, component: screens[name]! }))
}

export const settingsOfScreen = (shortcut: Shortcut, screen: string) =>
  shortcut.screens?.find(({ canonicalName }) => canonicalName === screen)?.settings ?? {}

let emptyScreen: ScreenComponent | undefined
/** Decorated like every other screen: its shortcut may be for customers only, and its tab must stand out. */
const getEmptyScreen = () => (emptyScreen ??= Decorators.getGlobalDecorator()?.(NoContent) ?? NoContent)

/** The screen that a shortcut opens first. One without a screen that this build has says that it is empty, below a header that leads back. */
function withFirstScreen(screens: NamedScreen[], first: string): NamedScreen[] {
  return screens.some(({ name }) => name === first) ? screens : [{ name: first, component: getEmptyScreen() }, ...screens]
}

/** What the routes of a shortcut start with; made once, so that a screen keeps its id while the app draws anew. */
function routesOf(shortcut: Shortcut, screens: Screens) {
  const initial = firstScreenOf(shortcut)
  return withFirstScreen(collectShortcutScreens(shortcut, screens), initial).map(({ name, component }) => ({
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

export const firstScreenOf = ({ screens }: Shortcut) => screens?.[0]?.canonicalName ?? NO_CONTENT

/** The screens of a shortcut as routes of a stack; the shortcut comes with the first one only. */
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

/** One shortcut with a history of its own: its screens, and the stacks of its children. */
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
