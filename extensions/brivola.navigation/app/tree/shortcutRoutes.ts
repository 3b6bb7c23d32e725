import type { Shortcut } from 'brivola.application/app/configuration/types'
import { leadsSomewhere } from '../navigators/pressShortcut'
import { collectShortcutScreens, firstScreenOf, type Screens, settingsOfScreen } from '../navigators/ShortcutStack'
import type { ModalScreenEntry } from '../routing/stacks'

/**
 * Gives every shortcut, children included, its route name. If an id appears twice, the first name counts. Children that open nothing
 * are left out, because their buttons would have no effect.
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
 * Returns a modal entry for every screen that a shortcut can open, with that shortcut. If several shortcuts can, the one that begins
 * with this screen counts, because it has the settings for it.
 */
export function modalScreensOfShortcuts(shortcuts: readonly Shortcut[], rootId: string | undefined, screens: Screens) {
  const isFirst: ModalScreenEntry[] = []
  const others: ModalScreenEntry[] = []
  for (const shortcut of shortcuts) {
    if (shortcut.id === rootId || !shortcut.screen) continue
    for (const { name } of collectShortcutScreens(shortcut, screens)) {
      const entries = name === firstScreenOf(shortcut) ? isFirst : others
      entries.push({
        name,
        initialParams: { shortcut: { ...shortcut, isLent: true }, screenSettings: settingsOfScreen(shortcut, name) },
      })
    }
  }
  return [...isFirst, ...others]
}
