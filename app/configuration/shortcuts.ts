import { media } from '@app/settings/build/addresses'

interface ScreenSource {
  canonicalType: string
  canonicalName: string
  settings: object
}

/** An entry of the navigation, in the short form that clients write. */
export interface ShortcutSource {
  title: string
  /** The name of a picture in the server's `media/icons/`. */
  icon?: string
  /** The id of the screen that the entry opens. */
  screen: string
  /** If `screen` replaces a standard screen: the id of the standard screen. */
  screenType?: string
  /** The shortcut's own name, if it differs from its screen's. */
  name?: string
  settings?: object
  screenSettings?: object
  /** Replaces standard screens that open from this shortcut, such as the details of an event. */
  instead?: ScreenSource[]
  /** The key of an app action, which is called instead of opening a screen. */
  action?: string
  /** The ids of a folder's entries. */
  children?: string[]
}

export const shortcutType = 'brivola.core.shortcuts'

/** Makes a shortcut in the form that the configuration document needs. */
export function makeShortcut(id: string, source: ShortcutSource) {
  const { title, icon, screen, screenType = screen, name = screen, action = null } = source
  const { settings = {}, instead = [], children = [] } = source
  // Tabs and folders show icons and titles unless the client turns them off.
  const screenSettings = { ...(children.length && { showIcon: true, showText: true }), ...source.screenSettings }
  return {
    type: shortcutType,
    id,
    attributes: {
      canonicalName: name,
      title,
      icon: icon ? `${media}/icons/${icon}.png` : '',
      action,
      screen: screenType,
      screens: [{ canonicalType: screenType, canonicalName: screen, settings: screenSettings }, ...instead],
      settings,
    },
    relationships: { children: { data: children.map(child => ({ type: shortcutType, id: child })) } },
  }
}
