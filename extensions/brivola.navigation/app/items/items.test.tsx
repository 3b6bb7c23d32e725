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
  ['a plain title', { title: 'Home' }, undefined, 'Home'],
  ['the key of a text', { title: 'i18n:start' }, undefined, 'Start'],
  ['a key that has no text', { title: 'i18n:end' }, undefined, 'brivola.navigation.baseItem.end'],
  ['a title with two colons', { title: 'i18n:start:now' }, undefined, 'i18n:start:now'],
  ["a title in the client's texts", { id: 'translated', title: 'Home' }, '', 'Our café'],
  ['a title set while the app runs', { id: 'translated' }, 'New!', 'New!'],
])('an item’s title can be %s', (_, given, runTimeTitle, expected) => {
  expect(titleOfItem(shortcut('a.b.Home', given), runTimeTitle)).toBe(expected)
})

test.each([
  ['https://cdn.example/home.png', 'red'],
  ['https://cdn.example/home.png?v=2', undefined],
  ['https://cdn.example/home.jpg', undefined],
  [undefined, 'red'],
])('the icon "%s" is tinted with the colour %s', (icon, tintColor) => {
  const { style } = NavigationBaseItem.resolveIconProps({
    shortcut: shortcut('a.b.Home', { icon }),
    style: { icon: { tintColor: 'red' } },
  })
  expect(style.tintColor).toBe(tintColor)
})

test.each([
  [{ name: 'club' }, true],
  [{ name: '' }, true],
  [{ name: 'Shop' }, false],
  [{ style: 'gold' }, false],
  [{ shortcut_id: '7' }, true],
])('if the server asks to highlight %j, the tab "Treueclub" is highlighted: %s', (entry, expected) => {
  expect(Boolean(findHighlight([entry], { id: '7', title: 'Treueclub' }))).toBe(expected)
})

test.each([[true], [false]])('a tab’s badge is on its icon, or on its title if icons are hidden (icon: %s)', async showIcon => {
  const { dispatch } = openNavigation([shortcut('a.b.Home')], { 'a.b.Home': Home }, { settings: { showIcon } })
  expect(screen.queryByTestId('navigationItem.badge')).toBeNull()
  await act(async () => dispatch(updateNavigationItemConfig('a.b.Home', { hasBadge: true })))
  expect(screen.getAllByTestId('navigationItem.badge')).toHaveLength(1)
  expect(within(screen.getByTestId('a.b.Home')).queryAllByTestId('navigationItem.badge')).toHaveLength(showIcon ? 0 : 1)
})
