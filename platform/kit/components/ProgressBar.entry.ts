import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const progressBarEntries = (): Style => ({
  'brivola.ui.ProgressBar': {
    [include]: ['commonVariants', 'guttersMargin'],
    height: 6,
    borderRadius: 4,
    borderWidth: 0,
    overflow: 'hidden',
    color: variable('completeProgressBarColor') ?? variable('featuredColor') ?? '#222222',
    unfilledColor: variable('halfcompleteProgressBarColor') ?? 'rgba(0, 0, 0, 0.1)',
  },
})
