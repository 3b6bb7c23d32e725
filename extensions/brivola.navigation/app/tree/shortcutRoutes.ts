import type { Shortcut } from 'brivola.application/app/configuration/types'
import { leadsSomewhere, settingsOfScreen } from '../navigators/pressShortcut'
import { collectShortcutScreens, firstScreenOf, type Screens } from '../navigators/ShortcutStack'
import type { ModalScreenEntry } from '../routing/stacks'

/**
 * Gives every shortcut and its children a route name. If two shortcuts have the same id, both get the route name of the first.
 * Children that open nothing are left out, because their buttons would have no effect.
 */
export function normalizeShortcuts(shortcuts: readonly Shortcut[]): Shortcut[] {
  const names = new Map<string, string>()
  return shortcuts.map(shortcut => {
    const { id, canonicalName } = shortcut
    const children = shortcut.children?.filter(leadsSomewhere)
    if (!names.has(id)) names.set(id, `${canonicalName}.${id}`)
    return {
      ...shortcut,
      navigationCanonicalName: names.get(id),
      ...(children && { children: normalizeShortcuts(children) }),
    }
  })
}

/**
 * Returns a modal version of every screen that shortcuts can open. If possible, its settings come from a shortcut that starts
 * with this screen.
 */
export function modalScreensOfShortcuts(shortcuts: readonly Shortcut[], rootId: string | undefined, screens: Screens) {
  const startScreens: ModalScreenEntry[] = []
  const otherScreens: ModalScreenEntry[] = []
  for (const shortcut of shortcuts) {
    if (shortcut.id === rootId || !shortcut.screen) continue
    for (const { name } of collectShortcutScreens(shortcut, screens)) {
      const entries = name === firstScreenOf(shortcut) ? startScreens : otherScreens
      entries.push({
        name,
        initialParams: { shortcut: { ...shortcut, isOnlyForSettings: true }, screenSettings: settingsOfScreen(shortcut, name) },
      })
    }
  }
  return [...startScreens, ...otherScreens]
}
