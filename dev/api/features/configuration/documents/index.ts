import { shortcut, withNavigation, withSettings } from './build'
import { classic } from './classic'
import { inBothLanguages } from './englishTitles'
import { layoutShortcuts, layoutTabs } from './layouts'
import { folders, leaves } from './showcase'

const root = (screen: string, children: typeof folders, screenSettings = {}) =>
  shortcut(`c${'0'.repeat(23)}`, 'Main navigation', screen, {
    children,
    screenSettings: { showIcon: true, showText: true, textSize: 'small', startingScreen: null, ...screenSettings },
    settings: { brivolaAuth: { protected: false } },
  })

const tabs = (children: typeof folders) => root('brivola.navigation.TabBar', children)

const everything = [...folders, ...leaves]
const showing = (root: ReturnType<typeof tabs>, entries = everything) => inBothLanguages(withNavigation([root, ...entries]))

/** The showcase with a login only for screens that need one, as in new clients' apps. */
const openToAll = withSettings(withNavigation([tabs(folders), ...everything]), 'tarvik.auth', { allScreensProtected: false })

const unknownScreen = shortcut('c00000000000000000000900', 'Zeitmaschine', 'tarvik.time-machine.StartScreen')

const unknownTheme = JSON.parse(
  JSON.stringify(withNavigation([tabs(folders), ...everything])).replaceAll('tarvik.vethora.vethora', 'tarvik.unknown.unknown'),
)

const tenEntries = leaves.slice(0, 10)

/** Additional configuration documents by name. The last four contain deliberate errors. */
export const builtDocuments: Record<string, object> = {
  classic,
  showcase: showing(tabs(folders)),
  visitors: inBothLanguages(openToAll),
  layouts: withNavigation([tabs(layoutTabs), ...layoutShortcuts]),
  drawer: showing(root('brivola.navigation.Drawer', folders)),
  grid: showing(
    root('brivola.navigation.IconGrid', tenEntries, {
      cols: 3,
      rows: 3,
      iconSize: 'medium',
      scrolling: 'paged',
      gridAlignment: 'middleCenter',
      marginSize: 'comfortable',
    }),
    tenEntries,
  ),
  'no-menu': showing(root('brivola.navigation.None', folders.slice(0, 1))),
  'empty-root': withNavigation([tabs([])]),
  'unknown-screen': withNavigation([tabs([...folders, unknownScreen]), ...everything, unknownScreen]),
  'unknown-theme': unknownTheme,
  malformed: { data: { type: 'brivola.core.configuration', id: 'broken' }, included: 'nothing' },
}
