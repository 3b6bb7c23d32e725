import { type Entries, type Style, setVariables } from '@app/kit'
import { themeStyles as shared } from 'tarvik.core-ui/app/theme'
import { themeStyles } from './theme'

const own = { color: 'red', fontSize: 14, fontFamily: 'Lato' }
const standard = { color: 'blue', fontSize: 20, fontFamily: 'Rubik-Regular' }

test.each<[string, Style, string, string, unknown]>([
  [
    'an old width before the new one',
    { primaryButtonWidth: { fontSize: 80 }, buttonBaseWidth: 60 },
    'VrelButton',
    'buttonWidth',
    80,
  ],
  ['the new width alone', { buttonBaseWidth: 60 }, 'VrelButton', 'buttonWidth', 60],
  [
    'a new corner, even of 0, before the old one',
    { buttonBaseBorderRadius: 0, primaryButtonBorderRadius: { fontSize: 10 } },
    'VrelIntroSlider',
    'onboardingButton.borderRadius',
    0,
  ],
  ['a plain card height', { cardSectionHeight: 175 }, 'VrelCardSection', 'cardSectionViewStyle.height', 175],
  [
    "the slide's colour for a button that is white by default",
    { onboardingButtonBackgroundColor: '#FFFFFF', onboardingBackgroundColor: 'green' },
    'VrelIntroSlider',
    'onboardingButton.backgroundColor',
    'green',
  ],
  [
    'a chosen white',
    { onboardingButtonBackgroundColor: '#ffffff', onboardingBackgroundColor: 'green' },
    'VrelIntroSlider',
    'onboardingButton.backgroundColor',
    '#ffffff',
  ],
  [
    "all of the slide's text for a link in the default font",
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
