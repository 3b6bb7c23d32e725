import { hasExtension } from '@app/framework'
import type { State } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getAllShortcuts, isShortcutVisible } from 'brivola.application/app/state/selectors'
import { getCurrentRoute } from 'brivola.navigation/app/routing/container'
import type { ScreenId } from 'brivola.navigation/app/routing/routeParams'

/** Returns whether one of the client's shortcuts opens this screen. */
export const hasScreen = <const Id extends string>(state: State, screenId: ScreenId<Id>): boolean =>
  getAllShortcuts(state).some(({ screen }) => screen === screenId)

/** Like `hasScreen`, but ignores shortcuts that are hidden from this customer. */
export const hasVisibleScreen = <const Id extends string>(state: State, screenId: ScreenId<Id>): boolean =>
  getAllShortcuts(state).some(({ id, screen }) => screen === screenId && isShortcutVisible(state, id))

/** Returns the last shortcut that lists this screen, if the build has the screen's extension. */
export function getShortcutForScreen(state: State, canonicalName: string): Shortcut | undefined {
  if (!hasExtension(canonicalName.split('.').slice(0, 2).join('.'))) return undefined
  return getAllShortcuts(state).findLast(({ screens = [] }) => screens.some(screen => screen.canonicalName === canonicalName))
}

export const isScreenActive = (route: { key: string }): boolean => getCurrentRoute()?.key === route.key
