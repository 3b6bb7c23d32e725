import { include } from '../style/includes'
import type { Style } from '../style/merge'

export const imageEntries = (): Style => ({
  'brivola.ui.Image': {
    [include]: ['commonVariants', 'guttersMargin', 'pictureSizes'],
    resizeMode: 'cover',
    '.fill-parent': { [include]: ['fillParent'] },
  },
})
