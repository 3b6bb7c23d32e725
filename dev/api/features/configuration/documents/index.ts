import { shortcut, withNavigation } from './build'
import { classic } from './classic'
import { layoutShortcuts, layoutTabs } from './layouts'
import { folders, leaves } from './showcase'

const root = (screen: string, children: typeof folders, screenSettings = {}) =>
  shortcut(`c${'0'.repeat(23)}`, 'Main navigation', screen, {
    children,
    screenSettings: { showIcon: true, showText: true, textSize: 'small', startingScreen: null, ...screenSettings },
    settings: { brivolaAuth: { protected: false } },
  })

const tabs = (children: typeof folders) => root('brivola.navigation.TabBar', children)

const showcase = withNavigation([tabs(folders), ...folders, ...leaves])

const unknownScreen = shortcut('c00000000000000000000900', 'Zeitmaschine', 'tarvik.time-machine.StartScreen')

const unknownTheme = JSON.parse(
  JSON.stringify(withNavigation([tabs(folders), ...folders, ...leaves])).replaceAll(
    'tarvik.vethora.vethora',
    'tarvik.unknown.unknown',
  ),
)

const tenEntries = leaves.slice(0, 10)

/** Configuration documents beside the standard one, by name. The last four are faulty on purpose. */
export const builtDocuments: Record<string, object> = {
  classic,
  showcase,
  layouts: withNavigation([tabs(layoutTabs), ...layoutShortcuts]),
  drawer: withNavigation([root('brivola.navigation.Drawer', folders), ...folders, ...leaves]),
  grid: withNavigation([
    root('brivola.navigation.IconGrid', tenEntries, {
      cols: 3,
      rows: 3,
      iconSize: 'medium',
      scrolling: 'paged',
      gridAlignment: 'middleCenter',
      marginSize: 'comfortable',
    }),
    ...tenEntries,
  ]),
  'no-menu': withNavigation([root('brivola.navigation.None', folders.slice(0, 1)), ...folders, ...leaves]),
  'empty-root': withNavigation([tabs([])]),
  'unknown-screen': withNavigation([tabs([...folders, unknownScreen]), ...folders, ...leaves, unknownScreen]),
  'unknown-theme': unknownTheme,
  malformed: { data: { type: 'brivola.core.configuration', id: 'broken' }, included: 'nothing' },
}
