import { setVariables } from '@app/kit'
import { buttonEntries } from 'tarvik.core-ui/app/buttons/buttons.style'
import { introSliderEntries } from 'tarvik.vrelmont/app/slides/slides.style'
import { type Colours, makeTheme } from './makeTheme'
import { makeShortcut } from './shortcuts'

const colours = Object.fromEntries(
  ['text', 'quietText', 'page', 'surface', 'line', 'accent', 'onAccent', 'button', 'onButton']
    .concat('error', 'errorSurface', 'like')
    .map(name => [name, '#808080']),
) as unknown as Colours

test.each([
  ['in the accent colour if that is readable on a dark status bar', 'rgb(140, 172, 86)', '#3b271d', 'rgb(140, 172, 86)'],
  ['in the accent colour if that is readable on a light status bar', '#8cac56', '#ffffff', '#8cac56'],
  ['white if both the status bar and the accent colour are dark', '#9c3d1f', '#5a2413', 'rgb(255, 255, 255)'],
  ['black if both the status bar and the accent colour are light', '#fff3c4', '#ffffff', 'rgb(0, 0, 0)'],
])('icons in the navigation bar are %s', (_, accentText, statusBar, expected) => {
  const { variables } = makeTheme({ colours: { ...colours, accentText, statusBar } }).attributes.settings
  expect([variables.navBarIconsColor, variables.brivola.navigation.navBarIconsColor]).toEqual([expected, expected])
})

test('white buttons of the introduction stay white on a black page', () => {
  const theme = makeTheme({
    colours: { ...colours, accentText: '#808080', statusBar: '#000000', page: '#000000', button: '#FFFFFF' },
  })
  setVariables(theme.attributes.settings.variables)
  expect(introSliderEntries['tarvik.vrelmont.VrelIntroSlider']().onboardingButton.backgroundColor).toBe('#ffffff')
})

test("the width of buttons can be set in a client's theme", () => {
  const theme = makeTheme({
    colours: { ...colours, accentText: '#808080', statusBar: '#000000' },
    variables: { buttonBaseWidth: 60 },
  })
  setVariables(theme.attributes.settings.variables)
  expect(buttonEntries['tarvik.vrelmont.VrelButton']().buttonWidth).toBe(60)
})

test('if a client enlarges the text, buttons grow with it, but tab titles still fit on small phones', () => {
  const look = { colours: { ...colours, accentText: '#808080', statusBar: '#000000' } }
  const sizes = (fontSize: number) => {
    const { variables: v } = makeTheme({ ...look, variables: { text: { fontSize } } }).attributes.settings
    return [v.text, v.primaryButtonText, v.brivola.auth.buttonText, v.brivola.navigation.tabbarItemText].map(
      text => text.fontSize,
    )
  }
  expect(sizes(15)).toEqual([15, 14, 14, 9.6])
  expect(sizes(30)).toEqual([30, 28, 28, 9.6])
})

test('entries of tabs and folders show their titles unless the client turns them off', () => {
  const look = (screenSettings?: object) =>
    makeShortcut('more', { title: 'More', screen: 'brivola.sub-navigation.List', children: ['a'], screenSettings }).attributes
      .screens[0]!.settings
  expect(look()).toEqual({ showIcon: true, showText: true })
  expect(look({ showText: false, cols: 2 })).toEqual({ showIcon: true, showText: false, cols: 2 })
})
