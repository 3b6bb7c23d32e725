import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const gridRowEntries = (): Style => ({
  'brivola.ui.GridRow': {
    [include]: ['commonVariants', 'guttersPadding'],
    flexDirection: 'row',
    padding: variable('smallGutter'),
  },
})
