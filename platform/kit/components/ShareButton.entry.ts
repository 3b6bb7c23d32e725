import { include } from '../style/includes'
import type { Style } from '../style/merge'

export const shareButtonEntries = (): Style => ({
  'brivola.ui.ShareButton': { [include]: ['commonVariants', 'guttersMargin'], 'brivola.ui.Icon': { width: 24, height: 24 } },
})
