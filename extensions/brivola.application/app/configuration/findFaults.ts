import { findUnreadSettings, readExtensionSettings, readShortcut } from '@app/settings/configuration'
import { DRAWER, EXTENSIONS_SCHEMA, SHORTCUTS_SCHEMA, TAB_BAR } from '../names'
import type { BuildContents } from './fitsThisBuild'
import type { ConfigurationDocument } from './types'

const settingsFile = 'platform/settings/configuration.ts lists the settings and their types'

/** What the app would pass over in a client's document, in words for the one who writes it. */
export function findFaults({ included }: ConfigurationDocument, { screens }: Pick<BuildContents, 'screens'>): string[] {
  const shortcuts = included.filter(({ type }) => type === SHORTCUTS_SCHEMA)
  const ids = new Set(shortcuts.map(({ id }) => id))
  const knownScreens = new Set([...Object.keys(screens), TAB_BAR, DRAWER])

  const ofShortcut = ({ id, attributes, relationships }: (typeof included)[number]): string[] => {
    const name = `The shortcut "${attributes.title}" (${id})`
    const opened: string[] = (attributes.screens ?? []).map((screen: { canonicalName: string }) => screen.canonicalName)
    const children = [relationships?.children?.data ?? []].flat().map(child => child.id)
    return [
      ...opened.filter(screen => !knownScreens.has(screen)).map(screen => `${name} opens "${screen}", which no extension has.`),
      ...children.filter(child => !ids.has(child)).map(child => `${name} lists "${child}", which is no shortcut.`),
      ...(opened[0] === TAB_BAR && children.length > 5
        ? [`${name} has ${children.length} tabs, and phones show five: put the others into a folder.`]
        : []),
      ...findUnreadSettings(() => readShortcut(attributes)).map(
        key => `${name} has a setting "${key}" that nothing reads: ${settingsFile}.`,
      ),
    ]
  }

  return [
    ...shortcuts.flatMap(ofShortcut),
    ...included
      .filter(({ type }) => type === EXTENSIONS_SCHEMA)
      .flatMap(({ id, attributes }) =>
        findUnreadSettings(() => readExtensionSettings(id, attributes.settings)).map(
          key => `${id} has a setting "${key}" that nothing reads: ${settingsFile}.`,
        ),
      ),
  ]
}
