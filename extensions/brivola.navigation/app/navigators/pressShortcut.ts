import { getAppAction } from 'brivola.application/app/appActions'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { NAV_APP_SCREENS_STACK } from '../names'
import { hasRoute } from '../routing/container'
import { navigateTo } from '../routing/navigate'
import { NavigationStacks } from '../routing/stacks'

export const routeNameOf = ({ navigationCanonicalName, canonicalName, id }: Shortcut) =>
  navigationCanonicalName ?? `${canonicalName}.${id}`

/** Returns whether pressing a shortcut does anything. */
export const leadsSomewhere = ({ screens, action }: Shortcut) => Boolean(screens?.length || getAppAction(action))

export const settingsOfScreen = ({ screens }: Shortcut, screen: string) =>
  screens?.find(({ canonicalName }) => canonicalName === screen)?.settings ?? {}

/**
 * Runs the shortcut's app action, or opens the first screen of its stack. If its folder was opened by a link, for example, the
 * stack doesn't exist: the screen then opens over the current one. Tabs and drawer entries always have a stack. For them, set
 * `isMenuEntry`.
 */
export function pressShortcut(shortcut: Shortcut, isMenuEntry = false) {
  const action = getAppAction(shortcut.action)
  if (action) return action(shortcut)
  const screen = shortcut.screens?.[0]?.canonicalName
  if (!screen) return undefined
  if (isMenuEntry) return navigateTo(routeNameOf(shortcut), { screen, params: {}, isMenuEntry })
  if (hasRoute(routeNameOf(shortcut))) return navigateTo(routeNameOf(shortcut), { screen, params: {} })
  const params = { shortcut, screenSettings: settingsOfScreen(shortcut, screen) }
  return NavigationStacks.openStack<string>(NAV_APP_SCREENS_STACK, params, screen)
}
