import { act, screen, within } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { updateNavigationItemConfig } from 'tarvik.vrelmont/app/state/actions'
import { openNavigation, shortcut } from '../../test/openNavigation'
import { NavigationBaseItem, titleOfItem } from './NavigationBaseItem'
import { findHighlight } from './TabBarItem'

const Home = () => null

beforeAll(() => {
  I18n.locale = 'en'
  I18n.translations = { en: { brivola: { navigation: { baseItem: { start: 'Start' }, shortcuts: { translated: 'Our café' } } } } }
})

test.each([
  ['a menu item shows the title in the configuration', { title: 'Home' }, undefined, 'Home'],
  ['the configuration can name a text that the app translates', { title: 'i18n:start' }, undefined, 'Start'],
  ['a menu item whose text is missing shows its key', { title: 'i18n:end' }, undefined, 'brivola.navigation.baseItem.end'],
  ['a title such as "i18n:start:now" is shown unchanged', { title: 'i18n:start:now' }, undefined, 'i18n:start:now'],
  ["the client's texts replace the title in the configuration", { id: 'translated', title: 'Home' }, '', 'Our café'],
  ["a title that is set while the app runs replaces the client's texts", { id: 'translated' }, 'New!', 'New!'],
])('%s', (_, given, runTimeTitle, expected) => {
  expect(titleOfItem(shortcut('a.b.Home', given), runTimeTitle)).toBe(expected)
})

test.each([
  ["a PNG icon is drawn in the theme's colour", 'https://cdn.example/home.png', 'red'],
  [`an icon keeps its own colours if its address doesn't end in ".png"`, 'https://cdn.example/home.png?v=2', undefined],
  ['a JPG icon keeps its own colours', 'https://cdn.example/home.jpg', undefined],
  ["the placeholder for a missing icon has the theme's colour", undefined, 'red'],
])('%s', (_, icon, tintColor) => {
  const { style } = NavigationBaseItem.resolveIconProps({
    shortcut: shortcut('a.b.Home', { icon }),
    style: { icon: { tintColor: 'red' } },
  })
  expect(style.tintColor).toBe(tintColor)
})

test.each([
  ['the server can highlight a tab by a part of its title', { name: 'club' }, true],
  ['an empty title from the server highlights all tabs', { name: '' }, true],
  ["a tab isn't highlighted if the server highlights another tab", { name: 'Shop' }, false],
  ['no tab is highlighted if the server names no tab', { style: 'gold' }, false],
  ['the server can highlight a tab by its id', { shortcut_id: '7' }, true],
])('%s', (_, entry, expected) => {
  expect(Boolean(findHighlight([entry], { id: '7', title: 'Treueclub' }))).toBe(expected)
})

test.each([
  ["a tab's badge is on its icon", true],
  ["a tab's badge is on its title if icons are hidden", false],
])('%s', async (_, showIcon) => {
  const { dispatch } = openNavigation([shortcut('a.b.Home')], { 'a.b.Home': Home }, { settings: { showIcon } })
  expect(screen.queryByTestId('navigationItem.badge')).toBeNull()
  await act(async () => dispatch(updateNavigationItemConfig('a.b.Home', { hasBadge: true })))
  expect(screen.getAllByTestId('navigationItem.badge')).toHaveLength(1)
  expect(within(screen.getByTestId('a.b.Home')).queryAllByTestId('navigationItem.badge')).toHaveLength(showIcon ? 0 : 1)
})
