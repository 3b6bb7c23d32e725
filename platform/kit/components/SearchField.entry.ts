import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const searchFieldEntries = (): Style => ({
  'brivola.ui.SearchField': {
    [include]: ['commonVariants', 'guttersMargin'],
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      height: 40,
      paddingHorizontal: variable('smallGutter'),
      backgroundColor: variable('searchBoxBackgroundColor') ?? variable('paperColor') ?? '#FFFFFF',
    },
    input: { flex: 1, height: 40, minHeight: 0, paddingHorizontal: variable('smallGutter') },
    icon: { width: 24, height: 24 },
    clearIcon: { width: 24, height: 24 },
  },
})
