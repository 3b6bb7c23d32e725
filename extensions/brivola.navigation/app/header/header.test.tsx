import { setVariables } from '@app/kit'
import { contrast } from '@app/kit/style/look'
import { act, render, screen } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { Provider } from 'react-redux'
import { legacy_createStore } from 'redux'
import { HeaderTitle, TitleText } from './headerParts'
import type { NavigationBarSettings } from './headerStyles'
import { composeNavigationStyles, createNavigatonStyles, pictureBar } from './headerStyles'

const bar = {
  container: { backgroundColor: 'white', borderBottomWidth: 1 },
  title: { color: 'black' },
  icon: { color: 'green' },
  '.clear': { container: { backgroundColor: 'transparent' } },
  '.no-border': { container: { borderBottomWidth: 0 } },
  '.featured': { title: { color: 'gold' }, container: { backgroundColor: 'gold' } },
  '.solidify': { container: { backgroundColor: 'white' } },
}
const image = 'https://cdn.example/bar.png'
const draw = (settings: NavigationBarSettings = {}, more: object = {}) =>
  createNavigatonStyles({ 'brivola.navigation.NavigationBar': { ...bar, ...more } }, settings)!
const colourOf = (names: string[]) => composeNavigationStyles(names).headerStyle?.backgroundColor

test('a header can combine several presets, and later ones override earlier ones', () => {
  draw()
  expect([colourOf(['default', 'clear']), colourOf(['clear', 'solidify'])]).toEqual(['transparent', 'white'])
  expect(composeNavigationStyles(['clear', 'solidify'])).toMatchObject({ headerTransparent: true })
  expect(composeNavigationStyles(['noBorder']).headerStyle).toEqual({ backgroundColor: 'white', borderBottomWidth: 0 })
  expect([composeNavigationStyles([]), composeNavigationStyles(['unknown'])]).toEqual([{}, {}])
})

describe("a header whose background has the colour of the client's icons", () => {
  const green = 'rgb(78, 107, 48)'
  const greenHeader = { '.boxing': { container: { backgroundColor: green } }, icon: { color: green } }

  test('draws them in another colour', () => {
    draw({}, greenHeader)
    const { headerStyle, headerTintColor, headerTitleStyle } = composeNavigationStyles(['boxing'])
    for (const { color } of [headerTintColor, headerTitleStyle])
      expect(contrast(headerStyle.backgroundColor, color)).toBeGreaterThan(3)
  })

  test('keeps their colour if the background is transparent, as with a client whose header has no line', () => {
    setVariables({ backgroundColor: 'white' })
    draw({}, { '.boxing': { container: { backgroundColor: 'transparent' } }, icon: { color: 'black' } })
    expect(composeNavigationStyles(['boxing']).headerTintColor.color).toBe('black')
  })

  test("keeps their colour if the client's picture covers the background", () => {
    draw({ backgroundImage: image }, greenHeader)
    expect(composeNavigationStyles(['boxing']).headerTintColor.color).toBe(green)
    const settings = { backgroundImage: image, backgroundImageEnabledFirstScreen: true }
    draw(settings, greenHeader)
    expect({ ...composeNavigationStyles(['boxing']), ...pictureBar(settings) }.headerTintColor.color).toBe(green)
  })
})

test.each([
  ['a header with a picture has no title', { backgroundImage: image }, 'none'],
  ['a header with a picture has a title if the client wants both', { backgroundImage: image, showTitle: true }, undefined],
  [
    'headers keep their titles if the background picture is only for the first screen',
    { backgroundImage: image, backgroundImageEnabledFirstScreen: true },
    undefined,
  ],
  ['a header without a picture has a title', {}, undefined],
])('%s', (_, settings, display) => {
  const { default: standard, featured } = draw(settings)
  expect([standard, featured].map(preset => preset.headerTitleStyle.display)).toEqual([display, display])
})

test.each([
  ['dark if the theme says so', 'dark', 'dark-content'],
  ['light if the theme says so', 'light', 'light-content'],
  ['light by default', undefined, 'light-content'],
])('the texts in the status bar are %s', (_, dropdownValue, expected) => {
  expect(draw({}, { statusBar: { statusBarStyle: { dropdownValue } } }).statusBarStyle).toBe(expected)
})

test.each([
  ['the host of a third-party page', 'dorva.example.stranger.example', 'head'],
  ['the host of a third-party page with a dot at its end', 'dorva.example.stranger.example.', 'head'],
  ['a title', 'Unsere Bohnen', undefined],
])('if %s is too long, the header shows the part that matters', (_, label, cut) => {
  render(<TitleText label={label}>{label}</TitleText>)
  expect(screen.getByRole('header').props.ellipsizeMode).toBe(cut)
})

test('a header shows the title of the menu entry, until the screen sets its own', async () => {
  const shortcut = { id: '7', canonicalName: 'a.b.c', title: 'Shop' }
  const shown = (title: string, application: object = {}) => (
    <Provider store={legacy_createStore(() => ({ 'tarvik.auth': { extensionsettings: { application } } }))}>
      <HeaderTitle title={title} shortcut={shortcut} />
    </Provider>
  )
  const { rerender } = render(shown(''))
  expect(screen.getByRole('header').props.children).toBe('SHOP')
  I18n.translations = { en: { brivola: { navigation: { shortcuts: { 7: 'Café' } } } } }
  I18n.locale = 'en'
  await act(async () => rerender(shown('')))
  expect(screen.getByRole('header').props.children).toBe('CAFÉ')
  rerender(shown('Our beans'))
  expect(screen.getByRole('header').props.children).toBe('OUR BEANS')
  rerender(shown('Our beans', { disable_uppercase_page_titles: true }))
  expect(screen.getByRole('header').props.children).toBe('Our beans')
  rerender(shown('Shop'))
  expect(screen.getByRole('header').props.children).toBe('CAFÉ')
})
