import { getAppAction } from 'brivola.application/app/appActions'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { navigateTo } from '../routing/navigate'

export const routeNameOf = ({ navigationCanonicalName, canonicalName, id }: Shortcut) =>
  navigationCanonicalName ?? `${canonicalName}.${id}`

/** Returns whether pressing a shortcut does anything. */
export const leadsSomewhere = ({ screens, action }: Shortcut) => Boolean(screens?.length || getAppAction(action))

/** Runs the shortcut's app action, or opens the first screen of its stack. */
export function pressShortcut(shortcut: Shortcut) {
  const action = getAppAction(shortcut.action)
  if (action) return action(shortcut)
  if (!shortcut.screens?.length) return undefined
  return navigateTo(routeNameOf(shortcut), { screen: shortcut.screens[0]!.canonicalName, params: {} })
}
