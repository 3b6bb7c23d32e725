import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

export const iconEntries = (): Style => ({
  'brivola.ui.Icon': {
    [include]: ['commonVariants', 'guttersMargin'],
    color: variable('text.color') ?? '#222222',
    '.scroll-indicator': {
      position: 'absolute',
      bottom: variable('mediumGutter'),
      alignSelf: 'center',
      color: variable('imageOverlayTextColor') ?? '#FFFFFF',
    },
  },
})
