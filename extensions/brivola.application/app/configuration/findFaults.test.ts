import { makeShortcut, type ShortcutSource } from '@app/shell/configuration/shortcuts'
import { findFaults } from './findFaults'

const screens = { 'tarvik.page.Page': () => null }
const tab: ShortcutSource = { title: 'Menu', screen: 'tarvik.page.Page' }
const root = (children: string[]): ShortcutSource => ({ title: 'Main', screen: 'brivola.navigation.TabBar', children })

test.each<[string, Record<string, ShortcutSource>, RegExp[]]>([
  ['nothing is wrong', { root: root(['a']), a: { ...tab, settings: { url: '', hidden: true } } }, []],
  ['a screen is misspelt', { a: { ...tab, screen: 'tarvik.page.Pgae' } }, [/"Menu" \(a\) opens "tarvik\.page\.Pgae"/]],
  ['a tab does not exist', { root: root(['b']) }, [/"Main" \(root\) lists "b"/]],
  ['there is a sixth tab', { root: root(['a', 'a', 'a', 'a', 'a', 'a']), a: tab }, [/has 6 tabs/]],
  ['nobody declared a setting', { a: { ...tab, settings: { colour: 'red' } } }, [/setting "colour"/]],
  ['a setting has another type', { a: { ...tab, screenSettings: { cols: 'three' } } }, [/setting "cols"/]],
])('what developers read when %s', (_, shortcuts, expected) => {
  const included = Object.entries(shortcuts).map(([id, source]) => makeShortcut(id, source))
  const faults = findFaults({ data: included[0]!, included }, { screens })
  expect(faults).toEqual(expected.map(text => expect.stringMatching(text)))
})
