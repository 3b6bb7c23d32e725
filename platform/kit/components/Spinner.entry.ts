import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const spinnerEntries = (): Style => ({
  'brivola.ui.Spinner': {
    [include]: ['commonVariants', 'guttersMargin'],
    color: variable('text.color') ?? '#222222',
    size: 'small',
  },
})
