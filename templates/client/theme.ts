import { makeTheme } from '@app/shell/configuration/makeTheme'
import client from './client.json'

const green = 'rgb(78, 107, 48)'
const paleGreen = 'rgb(168, 200, 130)'
const white = 'rgb(255, 255, 255)'

/** See `app/configuration/makeTheme.ts` for what each colour is used for. */
export const theme = makeTheme({
  title: 'Standard',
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

/** The dark theme. */
export const eveningTheme = makeTheme({
  name: 'evening',
  title: 'Dark Mode',
  colours: {
    text: 'rgb(240, 240, 234)',
    quietText: 'rgb(182, 184, 174)',
    page: 'rgb(22, 25, 19)',
    surface: 'rgb(36, 41, 32)',
    line: 'rgb(72, 79, 66)',
    accent: paleGreen,
    accentText: paleGreen,
    onAccent: 'rgb(22, 25, 19)',
    button: paleGreen,
    onButton: 'rgb(22, 25, 19)',
    statusBar: 'rgb(36, 41, 32)',
    error: 'rgb(245, 150, 130)',
    errorSurface: 'rgb(92, 40, 30)',
    like: 'rgb(230, 110, 110)',
  },
})
