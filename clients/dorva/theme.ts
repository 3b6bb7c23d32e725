import { makeTheme } from '@app/shell/configuration/makeTheme'
import client from './client.json'

export const theme = makeTheme({
  colours: {
    text: 'rgb(26, 26, 26)',
    quietText: 'rgb(96, 88, 74)',
    page: client.colours.page,
    surface: 'rgb(255, 255, 255)',
    line: 'rgb(214, 207, 176)',
    accent: 'rgb(140, 172, 86)',
    accentText: 'rgb(78, 107, 48)',
    onAccent: 'rgb(26, 26, 26)',
    button: 'rgb(216, 196, 103)',
    onButton: 'rgb(26, 26, 26)',
    statusBar: 'rgb(59, 39, 29)',
    error: 'rgb(176, 58, 30)',
    errorSurface: '#FDE7E2',
    like: 'rgb(200, 99, 74)',
  },
  font: 'Lato',
  barFont: 'OpenSans',
})
