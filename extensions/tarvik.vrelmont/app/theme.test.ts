import { type Entries, type Style, setVariables } from '@app/kit'
import { themeStyles as shared } from 'tarvik.core-ui/app/theme'
import { themeStyles } from './theme'

const own = { color: 'red', fontSize: 14, fontFamily: 'Lato' }
const standard = { color: 'blue', fontSize: 20, fontFamily: 'Rubik-Regular' }

test.each<[string, Style, string, string, unknown]>([
  [
    'the width from an older theme, even if there is a new one',
    { primaryButtonWidth: { fontSize: 80 }, buttonBaseWidth: 60 },
    'VrelButton',
    'buttonWidth',
    80,
  ],
  ['the new width if there is no old one', { buttonBaseWidth: 60 }, 'VrelButton', 'buttonWidth', 60],
  [
    'the new corner radius, even if it is 0 and there is an old one',
    { buttonBaseBorderRadius: 0, primaryButtonBorderRadius: { fontSize: 10 } },
    'VrelIntroSlider',
    'onboardingButton.borderRadius',
    0,
  ],
  ['a card height that is a plain number', { cardSectionHeight: 175 }, 'VrelCardSection', 'cardSectionViewStyle.height', 175],
  [
    "the slide's colour for a button that is white by default",
    { onboardingButtonBackgroundColor: '#FFFFFF', onboardingBackgroundColor: 'green' },
    'VrelIntroSlider',
    'onboardingButton.backgroundColor',
    'green',
  ],
  [
    'white if the client has chosen it',
    { onboardingButtonBackgroundColor: '#ffffff', onboardingBackgroundColor: 'green' },
    'VrelIntroSlider',
    'onboardingButton.backgroundColor',
    '#ffffff',
  ],
  [
    "the slide's text style for a link in the default font",
    { onboardingBackText: standard, onboardingText: own },
    'VrelIntroSlider',
    'onboardingBackText.color',
    'red',
  ],
])('styles use %s', (_case, variables, component, path, expected) => {
  setVariables(variables)
  const entries: Entries = { ...shared, ...themeStyles }
  expect(entries[`tarvik.vrelmont.${component}`]!()).toHaveProperty(path, expected)
})
