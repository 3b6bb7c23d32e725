import { include } from '../style/includes'
import type { Style } from '../style/merge'

export const listViewEntries = (): Style => ({
  'brivola.ui.ListView': { [include]: ['commonVariants', 'guttersMargin'], flex: 1 },
})
