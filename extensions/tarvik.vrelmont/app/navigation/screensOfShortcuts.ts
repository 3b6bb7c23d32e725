import { hasExtension } from '@app/framework'
import type { State } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getAllShortcuts, isShortcutVisible } from 'brivola.application/app/state/selectors'
import { getCurrentRoute } from 'brivola.navigation/app/routing/container'
import type { ScreenId } from 'brivola.navigation/app/routing/routeParams'

/** Returns whether one of the client's shortcuts opens this screen. */
export const hasScreen = <const Id extends string>(state: State, screenId: ScreenId<Id>): boolean =>
  getAllShortcuts(state).some(({ screen }) => screen === screenId)

/** Returns the ids of a shortcut and everything inside it. */
const idsInside = ({ id, children = [] }: Shortcut): string[] => [id, ...children.flatMap(idsInside)]

/** Like `hasScreen`, but ignores shortcuts that are hidden from this customer, or are in a hidden folder. */
export function hasVisibleScreen<const Id extends string>(state: State, screenId: ScreenId<Id>): boolean {
  const shortcuts = getAllShortcuts(state)
  const hidden = shortcuts.filter(({ id }) => !isShortcutVisible(state, id)).flatMap(idsInside)
  return shortcuts.some(({ id, screen }) => screen === screenId && !hidden.includes(id))
}

/** Returns the last shortcut that lists this screen, if the build has the screen's extension. */
export function getShortcutForScreen(state: State, canonicalName: string): Shortcut | undefined {
  if (!hasExtension(canonicalName.split('.').slice(0, 2).join('.'))) return undefined
  return getAllShortcuts(state).findLast(({ screens = [] }) => screens.some(screen => screen.canonicalName === canonicalName))
}

export const isScreenActive = (route: { key: string }): boolean => getCurrentRoute()?.key === route.key
