import { cardColour, type Entries, isDarkTheme, scopedVariables, shadeColour } from '@app/kit'
import { StyleSheet } from 'react-native'
import { ext } from './names'

const scoped = scopedVariables(ext())

const spread = { flexDirection: 'row', justifyContent: 'space-between' }

/** The toolbar's colours. It is light grey in every light theme, and uses the theme's own colours only in dark ones. */
const barLook = () =>
  isDarkTheme()
    ? { background: cardColour(), line: scoped('lineColor'), sign: scoped('text.color'), disabled: shadeColour(0.4) }
    : { background: '#eeeeee', line: 'rgba(20, 20, 20, 0.2)', sign: '#5f5f5f', disabled: '#a6a6a6' }

const page = () => ({ container: { flex: 1 }, pdfStyle: { flex: 1, width: scoped('sizes.window.width') } })

export const themeStyles = {
  [ext('NavigationToolbar')]: () => {
    const { background, line, sign, disabled } = barLook()
    return {
      'brivola.ui.View': {
        '.container': {
          ...spread,
          backgroundColor: background,
          borderTopColor: line,
          borderTopWidth: StyleSheet.hairlineWidth,
        },
        'brivola.ui.View': { '.navigation-buttons': { ...spread, width: 140 } },
        // Makes the icons readable: the theme's icon colour may be as light as the toolbar.
        'brivola.ui.Button': { '.clear': { 'brivola.ui.Icon': { color: sign, '.disabled': { color: disabled } } } },
      },
    }
  },
  [ext('WebViewScreen')]: page,
  [ext('WebViewWithShareScreen')]: page,
} satisfies Entries
