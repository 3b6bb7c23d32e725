import type { Shortcut } from 'brivola.application/app/configuration/types'
import { leadsSomewhere } from '../navigators/pressShortcut'
import { collectShortcutScreens, firstScreenOf, type Screens, settingsOfScreen } from '../navigators/ShortcutStack'
import type { ModalScreenEntry } from '../routing/stacks'

/**
 * Gives every shortcut, children included, the name of its route. An id that comes twice keeps its first name. Children that lead
 * nowhere are left out: they would be buttons without effect.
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
 * Every screen that a shortcut reaches can also open as a modal, with its shortcut. Where several shortcuts reach it, the one that
 * begins with this screen comes first and counts: it has the settings for it.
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
