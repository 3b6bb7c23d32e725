import type { Style } from '../style/merge'
import { containerIncludes } from './direction'

const centred = { textAlign: 'center' }

/** How a tile looks on a picture is told by the picture's entry. */
export const tileEntries = (): Style => ({
  'brivola.ui.Tile': {
    ...containerIncludes,
    '.text-centric': {
      alignItems: 'center',
      'brivola.ui.Heading': centred,
      'brivola.ui.Title': centred,
      'brivola.ui.Subtitle': centred,
      'brivola.ui.Caption': centred,
      'brivola.ui.Text': centred,
    },
  },
})
