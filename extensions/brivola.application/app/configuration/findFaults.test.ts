import { makeShortcut, type ShortcutSource } from '@app/shell/configuration/shortcuts'
import { findFaults } from './findFaults'

const screens = {
  'tarvik.page.Page': () => null,
  'tarvik.page.GroupedList': () => null,
  'tarvik.web-view.WebViewScreen': () => null,
}
const tab: ShortcutSource = { title: 'Menu', screen: 'tarvik.page.Page' }
const folder = (children: string[]): ShortcutSource => ({ ...tab, title: 'More', children })
const inGroup = (groupId: number): ShortcutSource => ({ ...tab, settings: { groupId } })
const root = (children: string[]): ShortcutSource => ({ title: 'Main', screen: 'brivola.navigation.TabBar', children })

test.each<[string, Record<string, ShortcutSource>, RegExp[]]>([
  [
    'developers get no warnings if nothing is wrong',
    { root: root(['a']), a: { ...tab, settings: { url: '', hidden: true } } },
    [],
  ],
  [
    'developers are warned about a misspelt screen',
    { a: { ...tab, screen: 'tarvik.page.Pgae' } },
    [/"Menu" \(a\) opens "tarvik\.page\.Pgae"/],
  ],
  ['developers are warned about a tab that does not exist', { root: root(['b']) }, [/"Main" \(root\) lists "b"/]],
  ['developers are warned about more than five tabs', { root: root(['a', 'a', 'a', 'a', 'a', 'a']), a: tab }, [/has 6 tabs/]],
  ['developers are warned about an unknown setting', { a: { ...tab, settings: { colour: 'red' } } }, [/setting "colour"/]],
  [
    'developers are warned about a setting of the wrong type',
    { a: { ...tab, screenSettings: { cols: 'three' } } },
    [/setting "cols"/],
  ],
  [
    'developers are warned about two folders that contain each other',
    { a: folder(['b']), b: folder(['a']) },
    [/"More" \(a\) lies in itself/, /"More" \(b\) lies in itself/],
  ],
  [
    'developers are warned about a starting screen that is not one of the tabs',
    { root: { ...root(['a']), screenSettings: { startingScreen: 'b' } }, a: tab },
    [/begins with "b"/],
  ],
  [
    'developers are warned about a web page without an address',
    { a: { ...tab, screen: 'tarvik.web-view.WebViewScreen' } },
    [/needs the setting "url"/],
  ],
  [
    'developers are warned about a misspelt action',
    { a: { ...tab, action: 'tarvik.auth.logout' } },
    [/calls "tarvik\.auth\.logout"/],
  ],
  [
    'developers are warned if a grouped menu contains an entry without a group',
    {
      a: { ...folder(['b', 'c']), screen: 'tarvik.page.GroupedList', settings: { groups: [{ id: '1' }] } },
      b: inGroup(1),
      c: tab,
    },
    [/does not show "c"/],
  ],
])('%s', (_, shortcuts, expected) => {
  const included = Object.entries(shortcuts).map(([id, source]) => makeShortcut(id, source))
  const faults = findFaults({ data: included[0]!, included }, { screens, actions: {} })
  expect(faults).toEqual(expected.map(text => expect.stringMatching(text)))
})
