import { media } from '../../../../../app/configuration/addresses'
import { configuration } from '../../../../../app/configuration/document'

type Resource = { type: string; id: string; attributes: Record<string, any>; relationships?: object }

export const shortcutType = 'brivola.core.shortcuts'

const noSettings: Record<string, any> = {}

/** A shortcut that opens one screen; with children it is a folder. */
export function shortcut(
  id: string,
  title: string,
  screen: string,
  {
    settings = noSettings,
    screenSettings = noSettings,
    icon = 'page',
    action = null as string | null,
    children = [] as Resource[],
    /** What the shortcut opens in place of other screens, such as the details behind a list. */
    furtherScreens = [] as { canonicalType: string; canonicalName: string; settings: object }[],
  } = {},
) {
  return {
    type: shortcutType,
    id,
    attributes: {
      canonicalName: screen,
      title,
      icon: `${media}/icons/${icon}.png`,
      action,
      screen,
      screens: [{ canonicalType: screen, canonicalName: screen, settings: screenSettings }, ...furtherScreens],
      settings,
    },
    relationships: { children: { data: children.map(child => ({ type: shortcutType, id: child.id })) } },
  }
}

/** The standard document with another navigation: the first shortcut is the root. */
export function withNavigation(shortcuts: Resource[], moreThemes: Resource[] = []) {
  const { data, included } = configuration
  const { relationships } = data
  return {
    data: {
      ...data,
      relationships: {
        ...relationships,
        navigation: { data: shortcuts.slice(0, 1).map(({ type, id }) => ({ type, id })) },
        themes: { data: [...relationships.themes.data, ...moreThemes.map(({ type, id }) => ({ type, id }))] },
      },
    },
    included: [...included.filter(({ type }) => type !== shortcutType), ...shortcuts, ...moreThemes],
  }
}
