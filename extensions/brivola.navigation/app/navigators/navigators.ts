import type { Shortcut } from 'brivola.application/app/configuration/types'
import type { ScreenProps } from '../routing/routeParams'
import { getRouteParams } from '../routing/routeParams'
import { createStack } from '../views/createStack'
import { routeNameOf } from './pressShortcut'
import type { Screens } from './ShortcutStack'

/** Creates only one value per key. If a navigator were created again during rendering, all its open screens would be lost. */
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

/** Returns a route's id: its `key` parameter. The same screen can be open several times, with different keys. */
export const routeKey = ({ params }: { params?: { key?: string } }) => params?.key
/** Like `routeKey`, for a route that contains a stack: returns the key of the screen inside. */
export const nestedRouteKey = ({ params }: { params?: { params?: { key?: string } } }) => params?.params?.key

export interface MainNavigatorProps {
  /** The root shortcut. */
  parentShortcut: Shortcut
  hiddenShortcuts?: string[]
  screens: Screens
}

/** Returns the child that should be shown first, if the configuration names one. */
export function startingChild({ screens, children }: Shortcut): Shortcut | undefined {
  const id = screens?.[0]?.settings?.startingScreen
  return id ? children?.find(child => child.id === id) : undefined
}

/** Returns the name of the route to open first, if the navigator has it. The navigation library throws for unknown names. */
export function initialRouteName(parent: Shortcut, routes: { key: string | null }[]): string | undefined {
  const child = startingChild(parent)
  const name = child && routeNameOf(child)
  return routes.some(({ key }) => key === name) ? name : undefined
}

/** Returns whether a stack was opened from the first screen of a tab, or of a drawer entry. */
export function isOpenedFromTop(props: ScreenProps, navigatorType: 'tab' | 'drawer'): boolean {
  const { previousRoute } = getRouteParams(props)
  if (!previousRoute?.params?.previousRoute) return true
  const state = props.navigation.getParent()?.getState()
  return (
    state?.type === navigatorType &&
    state.routes.some(({ params }: { params?: { screen?: string } }) => params?.screen === previousRoute.name)
  )
}
