import { type Entries, type Style, setVariables } from '@app/kit'
import { themeStyles as shared } from 'tarvik.core-ui/app/theme'
import { themeStyles } from './theme'

const own = { color: 'red', fontSize: 14, fontFamily: 'Lato' }
const standard = { color: 'blue', fontSize: 20, fontFamily: 'Rubik-Regular' }

test.each<[string, Style, string, string, unknown]>([
  [
    'buttons have the width from the old setting, even if the theme also has the new one',
    { primaryButtonWidth: { fontSize: 80 }, buttonBaseWidth: 60 },
    'VrelButton',
    'buttonWidth',
    80,
  ],
  [
    'buttons have the width from the new setting if the theme lacks the old one',
    { buttonBaseWidth: 60 },
    'VrelButton',
    'buttonWidth',
    60,
  ],
  [
    'buttons in the intro have the corner radius from the new setting, even if it is 0',
    { buttonBaseBorderRadius: 0, primaryButtonBorderRadius: { fontSize: 10 } },
    'VrelIntroSlider',
    'onboardingButton.borderRadius',
    0,
  ],
  [
    'card sections can have a height that is a plain number',
    { cardSectionHeight: 175 },
    'VrelCardSection',
    'cardSectionViewStyle.height',
    175,
  ],
  [
    'buttons in the intro have the background colour of the slides by default',
    { onboardingButtonBackgroundColor: '#FFFFFF', onboardingBackgroundColor: 'green' },
    'VrelIntroSlider',
    'onboardingButton.backgroundColor',
    'green',
  ],
  [
    'buttons in the intro are white if the client has chosen white',
    { onboardingButtonBackgroundColor: '#ffffff', onboardingBackgroundColor: 'green' },
    'VrelIntroSlider',
    'onboardingButton.backgroundColor',
    '#ffffff',
  ],
  [
    "the intro's links look like the intro's other text by default",
    { onboardingBackText: standard, onboardingText: own },
    'VrelIntroSlider',
    'onboardingBackText.color',
    'red',
  ],
])('%s', (_case, variables, component, path, expected) => {
  setVariables(variables)
  const entries: Entries = { ...shared, ...themeStyles }
  expect(entries[`tarvik.vrelmont.${component}`]!()).toHaveProperty(path, expected)
})
