import type { Shortcut } from 'brivola.application/app/configuration/types'
import type { ScreenProps } from '../routing/routeParams'
import { getRouteParams } from '../routing/routeParams'
import type { Screens } from './collectShortcutScreens'
import { routeNameOf } from './pressShortcut'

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
