import { findUnreadSettings, readShortcut } from '@app/settings/configuration'
import { DRAWER, SHORTCUTS_SCHEMA, TAB_BAR } from '../names'
import { neededSettings } from './neededSettings'
import { readDocument } from './readDocument'
import type { ConfigurationDocument } from './types'

interface Known {
  screens: Record<string, unknown>
  /** Functions that a shortcut can call instead of opening a screen. */
  actions: Record<string, unknown>
}

const howToRead = 'platform/settings lists the settings and their types'

/** Lists the mistakes in a client's configuration, in sentences for the person who edits it. */
export function findFaults(document: ConfigurationDocument, { screens, actions }: Known): string[] {
  const { included } = readDocument(document)
  const shortcuts = included.filter(({ type }) => type === SHORTCUTS_SCHEMA)
  const ids = shortcuts.map(({ id }) => id)
  const childrenOf = (id: string): string[] =>
    [shortcuts.find(shortcut => shortcut.id === id)?.relationships?.children?.data ?? []].flat().map(child => child.id)
  const leadsTo = (from: string, id: string, passed: string[] = []): boolean =>
    childrenOf(from).some(child => child === id || (!passed.includes(child) && leadsTo(child, id, [...passed, child])))
  const isKnownScreen = (screen: string) => Object.hasOwn(screens, screen) || screen === TAB_BAR || screen === DRAWER

  /** Returns the mistakes in a shortcut's own title, screen, action and settings. */
  function ofEntry({ title, action, settings = {}, screens: opened = [] }: ReturnType<typeof readShortcut>) {
    const needed = (!action && neededSettings[opened[0]?.canonicalName ?? '']) || []
    return [
      !title && 'has no title.',
      !opened.length && !action && 'opens no screen.',
      action && !Object.hasOwn(actions, action) && `calls "${action}", which no extension offers.`,
      needed.length > 0 &&
        !needed.some(name => settings[name]) &&
        `stays empty: its screen needs the setting ${needed.map(name => `"${name}"`).join(' or ')}.`,
      ...opened
        .filter(({ canonicalName }) => !isKnownScreen(canonicalName))
        .map(({ canonicalName }) => `opens "${canonicalName}", which no extension has.`),
    ]
  }

  /** Returns the mistakes in a shortcut's list of children (tabs or folder entries). */
  function ofFolder(id: string, { settings, screens: [first] = [] }: ReturnType<typeof readShortcut>) {
    const children = childrenOf(id)
    const { startingScreen } = first?.settings ?? {}
    const groups = first?.canonicalName.endsWith('.GroupedList') ? settings?.groups?.map(group => String(group.id)) : undefined
    const isLost = (child: (typeof shortcuts)[number]) =>
      groups && children.includes(child.id) && !groups.includes(String(child.attributes.settings?.groupId))
    return [
      leadsTo(id, id) && 'lies in itself.',
      startingScreen && !children.includes(startingScreen) && `begins with "${startingScreen}", which it does not list.`,
      first?.canonicalName === TAB_BAR &&
        children.length > 5 &&
        `has ${children.length} tabs, and phones show five: put the others into a folder.`,
      ...children.filter(child => !ids.includes(child)).map(child => `lists "${child}", which is no shortcut.`),
      ...shortcuts.filter(isLost).map(child => `does not show "${child.id}", whose groupId is none of its groups.`),
    ]
  }

  function ofShortcut({ id, attributes }: (typeof shortcuts)[number]): string[] {
    const shortcut = readShortcut(attributes)
    return [...ofEntry(shortcut), ...ofFolder(id, shortcut)].flatMap(fault =>
      fault ? `The shortcut "${shortcut.title}" (${id}) ${fault}` : [],
    )
  }

  /**
   * Returns the settings that `readDocument` drops. Checks the original document, because the result of `readDocument` no longer
   * contains them.
   */
  function unreadOf(resource: Partial<(typeof included)[number]> | null): string[] {
    const { type, id, attributes } = resource ?? {}
    if (!type || !id) return ['The document holds something without a type or an id.']
    const owner = attributes?.title ? `"${attributes.title}" (${id})` : id
    return findUnreadSettings(() => readDocument({ data: document.data, included: [resource] } as ConfigurationDocument)).map(
      name => `${owner} has a setting "${name}" that nothing reads, or of another type: ${howToRead}.`,
    )
  }

  return [
    ...shortcuts.flatMap(ofShortcut),
    ...ids
      .filter((id, index) => ids.indexOf(id) !== index)
      .map(id => `Two shortcuts have the id "${id}": the app knows the last one only.`),
    ...document.included.flatMap(unreadOf),
  ]
}
