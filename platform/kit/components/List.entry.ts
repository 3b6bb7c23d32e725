import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const listEntries = (): Style => ({
  'brivola.ui.List': { [include]: ['commonVariants', 'guttersMargin'] },
  'brivola.ui.PullToRefresh': {
    tintColor: variable('text.color') ?? '#222222',
    colors: [variable('text.color') ?? '#222222'],
    progressBackgroundColor: variable('backgroundColor') ?? '#FFFFFF',
  },
})
