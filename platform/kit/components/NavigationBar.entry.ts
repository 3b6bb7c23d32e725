import { StyleSheet } from 'react-native'
import { NAVIGATION_HEADER_HEIGHT } from '../style/deviceSizes'
import type { Style } from '../style/merge'
import { scopedVariables } from '../style/variables'

const variable = scopedVariables('brivola.navigation')

export const navigationBarEntries = (): Style => ({
  'brivola.ui.NavigationBar': {
    container: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      zIndex: 1,
      backgroundColor: variable('navBarBackground') ?? '#FFFFFF',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: variable('navBarBorderColor') ?? 'rgba(0, 0, 0, 0.2)',
    },
    componentsContainer: { flexDirection: 'row', alignItems: 'center', height: NAVIGATION_HEADER_HEIGHT },
    leftComponent: { flex: 1, alignItems: 'flex-start' },
    centerComponent: { flex: 3, alignItems: 'center' },
    rightComponent: { flex: 1, alignItems: 'flex-end' },
    '.inline': { container: { position: 'relative', zIndex: null } },
    '.no-border': { container: { borderBottomWidth: 0 } },
  },
})
