import { makeTheme } from '@app/shell/configuration/makeTheme'
import client from './client.json'

/** See `app/configuration/makeTheme.ts` for what each colour is used for. */
export const theme = makeTheme({
  colours: {
    text: 'rgb(26, 26, 26)',
    quietText: 'rgb(96, 88, 74)',
    page: client.colours.page,
    surface: 'rgb(255, 255, 255)',
    line: 'rgb(214, 207, 176)',
    accent: 'rgb(140, 172, 86)',
    accentText: 'rgb(140, 172, 86)',
    onAccent: 'rgb(26, 26, 26)',
    button: 'rgb(216, 196, 103)',
    onButton: 'rgb(26, 26, 26)',
    statusBar: 'rgb(255, 255, 255)',
    error: '#F95738',
    errorSurface: '#FDE7E2',
    like: '#F95738',
  },
  font: 'Lato',
  barFont: 'OpenSans',
  // Overrides values that would otherwise be derived from the colours.
  variables: {
    buttonBaseWidth: 80,
    links: { color: 'rgb(238, 172, 150)' },
    errorText: { color: 'rgb(208, 110, 2)' },
    navBarText: { color: 'rgb(255, 255, 255)' },
    tabBarText: { color: '#222222' },
    imageOverlayColor: 'rgba(0, 0, 0, 0.3)',
    subNavItemColor: 'rgb(255, 255, 255)',
    subNavItemBackground: 'rgba(0, 0, 0, 0.4)',
    filterFieldFontStyle: { fontFamily: 'OpenSans' },
    filterLabelFontStyle: { fontFamily: 'OpenSans' },
    tarvik: { 'core-ui': { cardTitle: { color: '#000000' }, cardSubTitle: { color: '#888888' } } },
    brivola: {
      loyalty: { horseshoeColor: 'rgb(110, 175, 49)' },
      navigation: {
        navBarText: { color: 'rgb(255, 255, 255)' },
        subNavItemColor: 'rgb(255, 255, 255)',
        subNavItemBackground: 'rgba(0, 0, 0, 0.4)',
        mainNavItemIconColor: 'rgb(74, 74, 74)',
        mainNavItemTextColor: 'rgb(39, 26, 107)',
      },
    },
  },
})
