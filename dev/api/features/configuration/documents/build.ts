import { configuration } from '@client/document'
import { makeShortcut, type ShortcutSource, shortcutType } from '../../../../../app/configuration/shortcuts'

type Resource = { type: string; id: string; attributes: Record<string, any>; relationships?: object }

type More = Partial<Omit<ShortcutSource, 'children'>> & { children?: Resource[] }

/** Creates a shortcut that opens a screen. With children it is a folder. */
export const shortcut = (id: string, title: string, screen: string, { children = [], ...more }: More = {}) =>
  makeShortcut(id, { title, screen, icon: 'page', ...more, children: children.map(child => child.id) })

/**
 * Returns the standard document with the given navigation. The first shortcut is the root, whose children are the tabs or the
 * menu.
 */
export function withNavigation(shortcuts: Resource[]) {
  const { data, included } = configuration
  const { relationships } = data
  return {
    data: {
      ...data,
      relationships: {
        ...relationships,
        navigation: { data: shortcuts.slice(0, 1).map(({ type, id }) => ({ type, id })) },
      },
    },
    included: [...included.filter(({ type }) => type !== shortcutType), ...shortcuts],
  }
}

type ClientDocument = ReturnType<typeof withNavigation>

/** Returns the configuration with some settings of one extension replaced. */
export const withSettings = ({ data, included }: ClientDocument, extension: string, settings: object): ClientDocument => ({
  data,
  included: included.map(item =>
    item.id === extension ? { ...item, attributes: { settings: { ...item.attributes.settings, ...settings } } } : item,
  ),
})
