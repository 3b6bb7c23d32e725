import type { Shortcut } from 'brivola.application/app/configuration/types'

/** Gives every shortcut, children included, the name of its route. An id that comes twice keeps its first name. */
export function normalizeShortcuts(shortcuts: readonly Shortcut[]): Shortcut[] {
  const names = new Map<string, string>()
  return shortcuts.map(shortcut => {
    const { id, canonicalName, children } = shortcut
    if (!names.has(id)) names.set(id, `${canonicalName}.${id}`)
    return {
      ...shortcut,
      navigationCanonicalName: names.get(id),
      ...(children?.length && { children: normalizeShortcuts(children) }),
    }
  })
}
