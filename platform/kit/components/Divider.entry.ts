import { StyleSheet } from 'react-native'
import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const dividerEntries = (): Style => ({
  'brivola.ui.Divider': {
    [include]: ['commonVariants', 'guttersMargin'],
    height: variable('largeGutter'),
    '.line': { height: StyleSheet.hairlineWidth, backgroundColor: variable('lineColor') ?? 'rgba(0, 0, 0, 0.2)' },
    '.small': { width: 60 },
    '.center': { alignSelf: 'center' },
    '.section-header': {
      height: null,
      alignSelf: 'stretch',
      justifyContent: 'center',
      paddingHorizontal: variable('mediumGutter'),
      paddingVertical: variable('smallGutter'),
      backgroundColor: variable('sectionHeaderBackgroundColor') ?? 'rgba(3, 3, 3, 0.05)',
    },
  },
})
