import type { Style } from '../style/merge'
import { variable } from '../style/variables'
import { containerIncludes } from './direction'

const edges = { top: 0, right: 0, bottom: 0, left: 0 }
const noEdges = { top: null, right: null, bottom: null, left: null }

export const overlayEntries = (): Style => ({
  'brivola.ui.Overlay': {
    ...containerIncludes,
    position: 'absolute',
    ...edges,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: variable('imageOverlayColor') ?? 'rgba(0, 0, 0, 0.4)',
    'brivola.ui.Icon': { color: variable('imageOverlayTextColor') ?? '#FFFFFF' },
    '.rounded-small': { position: 'relative', ...noEdges, margin: 'auto', width: 40, height: 40, borderRadius: 20 },
  },
})
