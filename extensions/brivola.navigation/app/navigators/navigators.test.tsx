import { Text, TextInput } from '@app/kit'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { openNavigation, shortcut } from '../../test/openNavigation'
import { additions } from '../additions'
import None from '../folders/None'
import { NONE } from '../names'
import { getCurrentRoute, goBack } from '../routing/container'
import { navigateTo } from '../routing/navigate'

function Form({ route }: any) {
  const [text, setText] = useState('')
  return <TextInput value={text} onChangeText={setText} placeholder={route.name} />
}
const Dish = () => <Text>Melange</Text>

const names = ['Home', 'Menu', 'News', 'Shops', 'Jobs', 'Terms', 'Contact']
const idOf = (name: string) => `client.${name.toLowerCase()}.${name}`
const children = names.map(name => shortcut(idOf(name)))
const screens = { ...Object.fromEntries(names.map(name => [idOf(name), Form])), 'client.menu.Dish': Dish }

const titleOf = (tab: any) => tab.props.accessibilityLabel.replace(' tab', '')
const tabs = () => screen.getAllByRole('tab').map(titleOf)
const selectedTab = () => titleOf(screen.getByRole('tab', { selected: true }))
const press = (title: string) => act(async () => fireEvent.press(screen.getByRole('tab', { name: `${title} tab` })))

const firstFive = names.slice(0, 5)

test.each([
  { title: 'only the first five shortcuts have tabs', expected: firstFive },
  {
    title: 'the app starts with the tab that the client has chosen',
    settings: { startingScreen: idOf('News') },
    expected: firstFive,
    selected: 'News',
  },
  {
    title: 'the app starts with the first tab if the client has chosen a screen without a tab',
    settings: { startingScreen: idOf('Terms') },
    expected: firstFive,
  },
  {
    title: "the app's tab bar leaves out hidden menu entries",
    hidden: [idOf('Menu')],
    expected: ['Home', 'News', 'Shops', 'Jobs', 'Terms'],
  },
  {
    title: "the app's tab bar leaves out menu entries that open nothing",
    shortcuts: [shortcut(idOf('Menu'), { screens: [], action: 'client.menu.misspelt' }), ...children.slice(2)],
    expected: names.slice(2),
    selected: 'News',
  },
])('$title', ({ settings, hidden, shortcuts = children, expected, selected = 'Home' }) => {
  openNavigation(shortcuts, screens, { settings, hidden })
  expect(tabs()).toEqual(expected)
  expect(selectedTab()).toBe(selected)
})

test('if all shortcuts are hidden, the app says that there is nothing to open', () => {
  openNavigation(children, screens, { hidden: names.map(idOf) })
  expect(screen.getByTestId('screen.noScreens')).toBeTruthy()
})

test('hiding a tab and showing it again leaves the other tabs unchanged', async () => {
  const { hide } = openNavigation(children, screens)
  fireEvent.changeText(screen.getByPlaceholderText(idOf('Home')), 'typed at home')
  await press('Menu')
  fireEvent.changeText(screen.getByPlaceholderText(idOf('Menu')), 'typed in the menu')
  await act(async () => navigateTo<string>('client.menu.Dish'))
  for (const ids of [[idOf('News')], []]) {
    await act(async () => hide(ids))
    expect(tabs()).toHaveLength(5)
    expect(screen.getByText('Melange')).toBeTruthy()
  }
  await act(async () => goBack())
  expect(screen.getByPlaceholderText(idOf('Menu')).props.value).toBe('typed in the menu')
  await press('Home')
  expect(screen.getByPlaceholderText(idOf('Home')).props.value).toBe('typed at home')
})

test("a tab opens as a tab, even if the current tab's folder contains the same entry", async () => {
  const more = shortcut('client.more.More', { children: [children[1]!] })
  openNavigation([more, children[1]!], { ...screens, 'client.more.More': Form })
  await press('Menu')
  expect(selectedTab()).toBe('Menu')
  expect(screen.queryByTestId('button.header.back')).toBeNull()
})

test('every screen gets the settings that the client has made for it', async () => {
  const entries = [
    { canonicalType: idOf('Menu'), canonicalName: idOf('Menu'), settings: { cols: 2 } },
    { canonicalType: 'client.menu.Details', canonicalName: 'client.menu.Dish', settings: { imageSize: 'large' } },
  ]
  openNavigation([shortcut(idOf('Menu'), { screens: entries })], screens)
  expect(getCurrentRoute()?.params).toMatchObject({
    shortcut: { id: idOf('Menu') },
    screenSettings: { cols: 2 },
    isFirstScreen: true,
  })
  await act(async () => navigateTo<string>('client.menu.Details', { dish: 7 }))
  expect(getCurrentRoute()).toMatchObject({
    name: 'client.menu.Dish',
    params: { dish: 7, screenSettings: { imageSize: 'large' }, isFirstScreen: false, previousRoute: { name: idOf('Menu') } },
  })
  expect(getCurrentRoute()?.params).not.toHaveProperty('shortcut')
})

test('a shortcut whose screen this build lacks shows a message and a back button', async () => {
  const missing = shortcut('client.menu.Missing')
  openNavigation([shortcut(idOf('Home'), { children: [missing] })], screens)
  await act(async () => navigateTo<string>('client.menu.Missing.client.menu.Missing'))
  expect(screen.getByTestId('screen.noContent')).toBeTruthy()
  await act(async () => fireEvent.press(screen.getByTestId('button.header.back')))
  expect(screen.getByPlaceholderText(idOf('Home'))).toBeTruthy()
})

test.each([
  ['its starting screen', [], 'Jobs'],
  ['its first visible screen if the starting screen is hidden', ['Shops', 'Jobs'], 'Terms'],
])('a tab without a menu shows %s, without a back button', async (_, hidden, expected) => {
  const settings = { startingScreen: idOf('Jobs') }
  const parent = shortcut(NONE, {
    screens: [{ canonicalType: NONE, canonicalName: NONE, settings }],
    children: children.slice(3, 6),
  })
  openNavigation([parent], { ...screens, [NONE]: None }, { hidden: hidden.map(idOf) })
  await act(async () => undefined)
  expect(screen.getByPlaceholderText(idOf(expected))).toBeTruthy()
  expect(screen.queryByTestId('button.header.back')).toBeNull()
})

test.each([
  ['an app without a menu shows the starting screen', idOf('News'), [], 'News'],
  ['an app without a menu shows its first screen if the starting screen is unknown', 'unknown', [], 'Home'],
  [
    'an app without a menu shows its first visible screen if the starting screen is hidden',
    idOf('News'),
    ['Home', 'News'],
    'Menu',
  ],
])('%s', (_, startingScreen, hidden, expected) => {
  openNavigation(children, screens, { layout: NONE, settings: { startingScreen }, hidden: hidden.map(idOf) })
  expect(screen.getByPlaceholderText(idOf(expected))).toBeTruthy()
  expect(screen.queryAllByRole('tab')).toEqual([])
  expect(screen.queryByTestId('button.header.back')).toBeNull()
})

test.each([
  ['a grid as the menu', 'brivola.sub-navigation.IconGrid'],
  ['no menu', NONE],
])('in an app with %s, the first screen has the buttons that the client adds to every header', (_, layout) => {
  const headerItems = jest.spyOn(additions, 'headerItems').mockReturnValue({ headerRight: () => <Text>350 Sterne</Text> })
  openNavigation(children, { ...screens, [layout]: Form }, { layout })
  expect(screen.getByText('350 Sterne')).toBeTruthy()
  headerItems.mockRestore()
})
