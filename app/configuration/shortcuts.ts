import { media } from '@app/settings/build/addresses'

interface ScreenSource {
  canonicalType: string
  canonicalName: string
  settings: object
}

/** An entry of the navigation, as a client writes it down. */
export interface ShortcutSource {
  title: string
  /** A picture below the server's `media/icons/`. */
  icon?: string
  /** The screen that it opens. */
  screen: string
  /** The kind of screen that is asked for, when another one is shown in its place. */
  screenType?: string
  /** The name that the shortcut itself goes by, when it isn't its screen's. */
  name?: string
  settings?: object
  screenSettings?: object
  /** What it opens in place of other screens, such as the details behind a list. */
  instead?: ScreenSource[]
  /** The key of an app action, called in place of opening a screen. */
  action?: string
  /** Ids of the entries of a folder. */
  children?: string[]
}

export const shortcutType = 'brivola.core.shortcuts'

/** A shortcut as the configuration document holds it. */
export function makeShortcut(id: string, source: ShortcutSource) {
  const { title, icon, screen, screenType = screen, name = screen, action = null } = source
  const { settings = {}, instead = [], children = [] } = source
  // Tabs and folders without titles are a look that a client has to ask for.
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
