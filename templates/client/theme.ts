import { makeTheme } from '@app/shell/configuration/makeTheme'
import client from './client.json'

const green = 'rgb(78, 107, 48)'
const white = 'rgb(255, 255, 255)'

/** What each colour is for stands in `app/configuration/makeTheme.ts`. */
export const theme = makeTheme({
  colours: {
    text: 'rgb(33, 33, 33)',
    quietText: 'rgb(92, 92, 88)',
    page: client.colours.page,
    surface: white,
    line: 'rgb(222, 220, 212)',
    accent: green,
    accentText: green,
    onAccent: white,
    button: green,
    onButton: white,
    statusBar: white,
    error: 'rgb(176, 38, 30)',
    errorSurface: 'rgb(253, 231, 226)',
    like: 'rgb(200, 60, 60)',
  },
})
