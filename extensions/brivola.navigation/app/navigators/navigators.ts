import type { Shortcut } from 'brivola.application/app/configuration/types'
import type { ScreenProps } from '../routing/routeParams'
import { getRouteParams } from '../routing/routeParams'
import { createStack } from '../views/createStack'
import { routeNameOf } from './pressShortcut'
import type { Screens } from './ShortcutStack'

/** One value per key for the whole run: a navigator made anew while drawing would lose every history below it. */
function madeOnce<Value>(make: () => Value): (key: string) => Value {
  const made = new Map<string, Value>()
  return key => {
    if (!made.has(key)) made.set(key, make())
    return made.get(key)!
  }
}

export const stackOfShortcut = madeOnce(createStack)
export const stackOfName = madeOnce(createStack)
export const mainStack = madeOnce(createStack)

/** A second opening of the same screen is a route of its own when the caller gives another `key`. */
export const routeKey = ({ params }: { params?: { key?: string } }) => params?.key
/** The same for routes that hold a stack: the key stands among the parameters of the screen inside. */
export const nestedRouteKey = ({ params }: { params?: { params?: { key?: string } } }) => params?.params?.key

export interface MainNavigatorProps {
  /** The root shortcut. */
  parentShortcut: Shortcut
  hiddenShortcuts?: string[]
  screens: Screens
}

/** The child that the configuration wants to see first. */
export function startingChild({ screens, children }: Shortcut): Shortcut | undefined {
  const id = screens?.[0]?.settings?.startingScreen
  return id ? children?.find(child => child.id === id) : undefined
}

/** The starting child's route, if the navigator has it: the library throws at an unknown first route. */
export function initialRouteName(parent: Shortcut, routes: { key: string | null }[]): string | undefined {
  const child = startingChild(parent)
  const name = child && routeNameOf(child)
  return routes.some(({ key }) => key === name) ? name : undefined
}

/** Whether the first screen of a named stack was opened from the first screen of a tab or a drawer entry. */
export function isOpenedFromTop(props: ScreenProps, navigatorType: 'tab' | 'drawer'): boolean {
  const { previousRoute } = getRouteParams(props)
  if (!previousRoute?.params?.previousRoute) return true
  const state = props.navigation.getParent()?.getState()
  return (
    state?.type === navigatorType &&
    state.routes.some(({ params }: { params?: { screen?: string } }) => params?.screen === previousRoute.name)
  )
}
