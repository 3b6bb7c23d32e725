import { type Colours, makeTheme } from '@app/shell/configuration/makeTheme'
import client from './client.json'

const gold = 'rgb(216, 196, 103)'

/**
 * The design for light and dark themes: bars with titles, a line under the selected tab, and green buttons. Gold is only
 * used for stars.
 */
const look = (colours: Colours) => ({
  colours,
  font: 'Lato',
  barFont: 'OpenSans',
  variables: {
    paperColor: colours.surface,
    pointsBackgroundColor: gold,
    incompleteProgressBarColor: gold,
    primaryButtonText: { fontSize: 15 },
    secondaryButtonTextColor: colours.accentText,
    secondaryButtonBorderColor: colours.accentText,
    imageOverlayColor: 'rgba(0, 0, 0, 0.3)',
    brivola: {
      auth: { buttonText: { fontSize: 15 } },
      navigation: {
        navBarText: { color: colours.text, fontFamily: 'OpenSans', fontSize: 16, fontWeight: 'bold' },
        navBarIconsColor: colours.accentText,
        navBarBorderColor: colours.line,
        tabbarItemText: { fontSize: 11 },
        mainNavSelectedItemIconColor: colours.accentText,
        mainNavSelectedItemTextColor: colours.accentText,
        mainNavSelectedItemBackground: colours.surface,
        mainNavSelectedItemBorderColor: colours.accentText,
      },
    },
  },
})

export const theme = makeTheme({
  title: 'Milchschaum',
  ...look({
    text: 'rgb(26, 26, 26)',
    quietText: 'rgb(96, 88, 74)',
    page: client.colours.page,
    surface: 'rgb(255, 255, 255)',
    line: 'rgb(226, 220, 204)',
    accent: 'rgb(78, 107, 48)',
    accentText: 'rgb(78, 107, 48)',
    onAccent: 'rgb(255, 255, 255)',
    button: 'rgb(78, 107, 48)',
    onButton: 'rgb(255, 255, 255)',
    statusBar: 'rgb(255, 255, 255)',
    error: 'rgb(176, 58, 30)',
    errorSurface: '#FDE7E2',
    like: 'rgb(200, 99, 74)',
  }),
})

export const eveningTheme = makeTheme({
  name: 'evening',
  title: 'Espresso',
  ...look({
    text: 'rgb(246, 240, 222)',
    quietText: 'rgb(190, 180, 158)',
    page: 'rgb(33, 25, 20)',
    surface: 'rgb(52, 41, 34)',
    line: 'rgb(92, 78, 66)',
    accent: 'rgb(168, 200, 114)',
    accentText: 'rgb(168, 200, 114)',
    onAccent: 'rgb(26, 26, 26)',
    button: 'rgb(168, 200, 114)',
    onButton: 'rgb(26, 26, 26)',
    statusBar: 'rgb(52, 41, 34)',
    error: 'rgb(240, 148, 120)',
    errorSurface: 'rgb(92, 40, 30)',
    like: 'rgb(200, 99, 74)',
  }),
})
