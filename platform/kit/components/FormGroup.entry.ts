import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const formGroupEntries = (): Style => ({
  'brivola.ui.FormGroup': {
    [include]: ['commonVariants', 'guttersMargin'],
    paddingTop: variable('smallGutter'),
    'brivola.ui.Caption': { paddingHorizontal: variable('mediumGutter') },
  },
})
