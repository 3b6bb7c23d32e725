import type { ScreenEntry } from 'brivola.application/app/configuration/types'
import { TAB_BAR } from '../names'

/**
 * The root shortcut's first screen: it chooses the main navigation. Read from the application's slice as it is,
 * for the navigation and the application build on each other.
 */
export function getRootScreen(state: any): ScreenEntry | undefined {
  const { configuration, configurations, shortcuts } = state['brivola.application']
  const root = configurations[configuration.value]?.relationships?.navigation?.data?.[0]
  return shortcuts[root?.id]?.attributes.screens?.[0]
}

export const isTabBarNavigation = (state: any): boolean => getRootScreen(state)?.canonicalName === TAB_BAR
