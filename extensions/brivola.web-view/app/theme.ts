import { type Entries, scopedVariables } from '@app/kit'
import { StyleSheet } from 'react-native'
import { ext } from './names'

const scoped = scopedVariables(ext())

const spread = { flexDirection: 'row', justifyContent: 'space-between' }

const page = () => ({ container: { flex: 1 }, pdfStyle: { flex: 1, width: scoped('sizes.window.width') } })

export const themeStyles = {
  [ext('NavigationToolbar')]: () => ({
    'brivola.ui.View': {
      '.container': {
        ...spread,
        height: 56,
        backgroundColor: '#eeeeee',
        borderTopColor: 'rgba(20, 20, 20, 0.2)',
        borderTopWidth: StyleSheet.hairlineWidth,
      },
      'brivola.ui.View': { '.navigation-buttons': { ...spread, width: 140 } },
      // A clear button has the theme's colour for its icon, which may be as light as the bar.
      'brivola.ui.Button': { '.clear': { 'brivola.ui.Icon': { color: '#5f5f5f', '.disabled': { color: '#a6a6a6' } } } },
    },
  }),
  [ext('WebViewScreen')]: page,
  [ext('WebViewWithShareScreen')]: page,
} satisfies Entries
