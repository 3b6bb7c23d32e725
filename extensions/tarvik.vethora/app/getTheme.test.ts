import { existsSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import {
  baseEntries,
  entryOf,
  include,
  readableOn,
  type Sheet,
  type Style,
  type StyleOf,
  setDevice,
  setVariables,
} from '@app/kit'
import { configuration } from '@client/document'
import type { Theme } from 'brivola.application/app/configuration/types'
import { resolveThemeStyle } from 'brivola.theme/app/resolveThemeStyle'
import { sizeVariables } from 'brivola.theme/app/sizeVariables'
import { StyleSheet } from 'react-native'
import { getTheme } from './getTheme'
import { styleSheet } from './sheet'
import { sharedValues } from './sheet/shared'

const theme = configuration.included.find(({ type }) => type === 'brivola.core.themes')!
const { variables } = (theme.attributes as unknown as Theme).settings
const draw = (more: Style = {}) =>
  resolveThemeStyle({ ...theme.attributes, settings: { variables: { ...variables, ...more } } } as unknown as Theme, {
    'tarvik.vethora.vethora': getTheme,
  })

type Loose = { [Name in keyof Sheet]: string extends keyof StyleOf<Name> ? Name : never }[keyof Sheet]

// If this line doesn't compile, the error names a style entry that accepts misspelt keys. The entry's function probably returns
// `Style`, or spreads a record with unknown keys.
export const looseEntries: [Loose] extends [never] ? 'none' : Loose = 'none'

/** Returns all objects with style entries that the files export. */
const entriesIn = (files: string[]): object[] =>
  files.flatMap(file => Object.values<object>(require(file)).filter(value => typeof value === 'object'))

const sheetFiles = readdirSync(join(__dirname, 'sheet'), { recursive: true, encoding: 'utf8' })
  .filter(name => /(?<!index|shared|\.test)\.ts$/.test(name))
  .map(name => join(__dirname, 'sheet', name))

const themeFiles = readdirSync(join(__dirname, '../..'))
  .map(id => join(__dirname, '../..', id, 'app/theme.ts'))
  .filter(existsSync)

/** Returns the names of the style entries that several of the objects contain. */
function sharedNames(objects: object[]) {
  const names = objects.flatMap(Object.keys)
  return names.filter((name, index) => names.indexOf(name) !== index).sort()
}

test('the theme contains the styles of all extensions, and they cause no warnings', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const style = draw()
  for (const name of Object.keys(style)) expect(entryOf(style, name)).toBeInstanceOf(Object)
  expect(warn.mock.calls.flat()).toEqual([])
  warn.mockRestore()

  const pieces = entriesIn(sheetFiles)
  const themes = [...entriesIn(themeFiles), styleSheet]
  const all = [baseEntries, ...themes, ...pieces].flatMap(Object.keys)
  expect(Object.keys(style).sort()).toEqual([...new Set(all)].sort())
  expect(sharedNames(themes)).toEqual([
    'brivola.navigation.Drawer',
    'brivola.navigation.List',
    'brivola.navigation.TabBarItem',
    'brivola.ui.Lightbox',
    'brivola.web-view.WebViewWithShareScreen',
  ])
  expect(sharedNames(pieces)).toEqual([])
})

test("the theme's style sheet overrides the extensions' own styles", () => {
  const style = draw()
  expect(style['brivola.navigation.List'][include]).toEqual(['subNavigation'])
  expect(style['brivola.web-view.WebViewWithShareScreen'].pdfStyle).toEqual({ flex: 1 })
})

test.each<[string, Style, Style]>([
  ['buttons have the height and corner radius from the theme', {}, { buttonHeight: 55, buttonBorderRadius: 5 }],
  ['a button border of 1 is drawn as the thinnest possible line', {}, { buttonBorderWidth: StyleSheet.hairlineWidth }],
  ['buttons have no border if the theme sets its width to 0', { buttonBaseBorderWidth: 0 }, { buttonBorderWidth: 0 }],
  ['buttons can have a border of 2 px', { buttonBaseBorderWidth: 2 }, { buttonBorderWidth: 2 }],
  [
    'buttons have the height from the old setting if the theme lacks the new one',
    { buttonBaseHeight: undefined, primaryButtonHeight: { fontSize: 60 } },
    { buttonHeight: 60 },
  ],
  [
    "the icon of a fulfilled requirement has the client's main colour by default",
    { fullfilledRequirementIconColor: '#222222', featuredColor: 'red' },
    { fulfilledRequirementIconColor: 'red' },
  ],
  [
    'the icon of a fulfilled requirement has the colour that the client has chosen',
    { fullfilledRequirementIconColor: '#222' },
    { fulfilledRequirementIconColor: '#222' },
  ],
  [
    'lists have a font of their own if the theme contains one',
    { enableNavigationListItemText: true, navigationListItemText: { fontSize: 17, fontFamily: 'Lato' } },
    { navigationListTextStyle: { fontSize: 17, fontFamily: 'Lato', fontWeight: 'normal', lineHeight: 20 } },
  ],
  [
    'lists have the usual font if the theme contains none for them',
    { enableNavigationListItemText: true, navigationListItemText: undefined },
    { navigationListTextStyle: {} },
  ],
])('%s', (_, more, shared) => {
  setVariables({ ...sizeVariables, ...variables, ...more })
  expect(sharedValues()).toMatchObject(shared)
})

test('tabs and drawer items use the general colour if the navigation has none of its own', () => {
  const navigation = { ...variables.brivola.navigation, mainNavItemIconColor: undefined, mainNavSelectedItemIconColor: undefined }
  const style = draw({
    mainNavItemColor: 'navy',
    mainNavSelectedItemColor: 'teal',
    brivola: { ...variables.brivola, navigation },
  })
  expect(style['brivola.navigation.TabBar']).toMatchObject({ activeTintColor: 'teal', inactiveTintColor: 'navy' })
  expect(entryOf(style, 'brivola.navigation.DrawerItem').icon.tintColor).toBe('navy')
})

test.each([
  [
    'the selected tab has a line at its upper edge on a phone with a home indicator',
    { os: 'ios', topInset: 44, bottomInset: 34 },
    'borderTopWidth',
  ],
  ['the selected tab has a line at its lower edge on a phone without a home indicator', {}, 'borderBottomWidth'],
])('%s', (_, device, edge) => {
  setDevice(device)
  const { item } = entryOf(draw(), 'brivola.navigation.TabBarItem')['.selected']
  expect(item).toEqual(expect.objectContaining({ [edge]: 2 }))
})

test.each([10, 15, 20])('a tab has room for a title of size %d below its icon', fontSize => {
  const { navigation } = variables.brivola
  const tabbarItemText = { ...navigation.tabbarItemText, fontSize }
  const style = draw({ brivola: { ...variables.brivola, navigation: { ...navigation, tabbarItemText } } })
  const { item, '.icon-and-text': both } = entryOf(style, 'brivola.navigation.TabBarItem')
  const needed = both.icon.marginTop + 24 + both.text.lineHeight + both.text.marginBottom + item.borderBottomWidth
  expect(needed).toBeLessThanOrEqual(item.height)
})

test.each([
  ['a light header above dark pages', { navBarBackground: '#ffffff', navBarText: { color: '#222222' } }, '#eeeeee'],
  ['a dark header above light pages', { navBarBackground: '#28143c', navBarText: { color: '#ffffff' } }, '#222222'],
  ["a white header whose white title is hidden behind the client's picture", { navBarText: { color: '#ffffff' } }, '#222222'],
])('titles and buttons in dialogs are readable on %s', (_, bar, colour) => {
  const navigation = { ...variables.brivola.navigation, navBarBackground: '#ffffff', ...bar }
  const style = draw({ text: { color: colour }, featuredColor: colour, brivola: { ...variables.brivola, navigation } })
  const { navBar } = entryOf(style, 'tarvik.vrelmont.FullScreenModalWrapper')
  const colours = [
    navBar.title.color,
    navBar.iconColor,
    entryOf(style, 'tarvik.locations.MapNavigationBarItem').buttonText.color,
    entryOf(style, 'tarvik.loyalty.AccountNavigationBarItem').buttonText.color,
    entryOf(style, 'tarvik.locations.LocationPickerModal').navBarText.color,
  ]
  expect(colours.filter(each => readableOn(navigation.navBarBackground, each, 'hidden') === 'hidden')).toEqual([])
})

test('customers can read what they type into the search field of the places, even on a dark header above light pages', () => {
  const bar = { navBarBackground: '#a01020', navBarIconsColor: '#e0a030', navBarText: { color: '#ffffff' } }
  const style = draw({ brivola: { ...variables.brivola, navigation: { ...variables.brivola.navigation, ...bar } } })
  expect(entryOf(style, 'commonPlacesListStyles').searchField.input.color).toBe('#ffffff')
})
