import { DRAWER, SHORTCUTS_SCHEMA, TAB_BAR } from '../names'
import { readDocument } from './readDocument'
import type { ConfigurationDocument, ScreenEntry } from './types'

/** Screens and theme functions of this build's extensions, by their ids. */
export interface BuildContents {
  screens: Record<string, unknown>
  themes: Record<string, unknown>
}

/** Returns whether this build has all screens that a configuration's shortcuts open. Shortcuts with an action need no screen. */
export function hasAllScreens({ included }: ConfigurationDocument, { screens }: BuildContents): boolean {
  const known = new Set([...Object.keys(screens), TAB_BAR, DRAWER])
  return included
    .filter(resource => resource?.type === SHORTCUTS_SCHEMA)
    .flatMap(({ attributes }): Partial<ScreenEntry>[] => attributes.screens ?? (attributes.action ? [] : [{}]))
    .every(({ canonicalName }) => known.has(canonicalName ?? ''))
}

/**
 * Returns whether the app can start with a configuration: it needs a first shortcut with a screen, and a theme that this build
 * can draw.
 */
export function hasStart(document: ConfigurationDocument, { themes }: Pick<BuildContents, 'themes'>): boolean {
  try {
    const { data, included } = readDocument(document)
    const related = (name: string) =>
      [data.relationships?.[name]?.data ?? []]
        .flat()
        .flatMap(({ type, id }) => included.find(item => item.type === type && item.id === id) ?? [])
    const [root] = related('navigation')
    return (
      Boolean(root?.attributes.screens?.length) &&
      ['activeTheme', 'defaultTheme', 'themes']
        .flatMap(related)
        .some(({ attributes }) => Object.hasOwn(themes, attributes?.canonicalName))
    )
  } catch {
    return false
  }
}

export function fitsThisBuild(document: ConfigurationDocument | undefined, build: BuildContents): boolean {
  try {
    return Boolean(document) && hasAllScreens(document!, build) && hasStart(document!, build)
  } catch {
    return false
  }
}
