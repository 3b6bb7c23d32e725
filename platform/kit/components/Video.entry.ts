import { include } from '../style/includes'
import type { Style } from '../style/merge'

export const videoEntries = (): Style => ({
  'brivola.ui.Video': {
    [include]: ['commonVariants', 'guttersMargin'],
    width: '100%',
    aspectRatio: 16 / 9,
    backgroundColor: '#000000',
  },
})
