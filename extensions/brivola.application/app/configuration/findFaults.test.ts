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
  ['nothing is wrong', { root: root(['a']), a: { ...tab, settings: { url: '', hidden: true } } }, []],
  ['a screen is misspelt', { a: { ...tab, screen: 'tarvik.page.Pgae' } }, [/"Menu" \(a\) opens "tarvik\.page\.Pgae"/]],
  ['a tab does not exist', { root: root(['b']) }, [/"Main" \(root\) lists "b"/]],
  ['there is a sixth tab', { root: root(['a', 'a', 'a', 'a', 'a', 'a']), a: tab }, [/has 6 tabs/]],
  ['a setting is unknown', { a: { ...tab, settings: { colour: 'red' } } }, [/setting "colour"/]],
  ['a setting has the wrong type', { a: { ...tab, screenSettings: { cols: 'three' } } }, [/setting "cols"/]],
  [
    'two folders contain each other',
    { a: folder(['b']), b: folder(['a']) },
    [/"More" \(a\) lies in itself/, /"More" \(b\) lies in itself/],
  ],
  [
    'the starting screen is not one of the tabs',
    { root: { ...root(['a']), screenSettings: { startingScreen: 'b' } }, a: tab },
    [/begins with "b"/],
  ],
  ['a screen has nothing to show', { a: { ...tab, screen: 'tarvik.web-view.WebViewScreen' } }, [/needs the setting "url"/]],
  ['an action is misspelt', { a: { ...tab, action: 'tarvik.auth.logout' } }, [/calls "tarvik\.auth\.logout"/]],
  [
    'an entry of a grouped list is in no group',
    {
      a: { ...folder(['b', 'c']), screen: 'tarvik.page.GroupedList', settings: { groups: [{ id: '1' }] } },
      b: inGroup(1),
      c: tab,
    },
    [/does not show "c"/],
  ],
])('developers get the right list of faults when %s', (_, shortcuts, expected) => {
  const included = Object.entries(shortcuts).map(([id, source]) => makeShortcut(id, source))
  const faults = findFaults({ data: included[0]!, included }, { screens, actions: {} })
  expect(faults).toEqual(expected.map(text => expect.stringMatching(text)))
})
