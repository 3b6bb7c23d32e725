import { include } from '../style/includes'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'

const dot = { width: 8, height: 8, borderRadius: 4, margin: 3 }

export const pageIndicatorsEntries = (): Style => ({
  'brivola.ui.PageIndicators': {
    [include]: ['commonVariants', 'guttersMargin'],
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 24,
    dot: { ...dot, backgroundColor: variable('lineColor') ?? 'rgba(0, 0, 0, 0.2)' },
    activeDot: { ...dot, backgroundColor: variable('featuredColor') ?? '#222222' },
    '.overlay-bottom': {
      position: 'absolute',
      right: 0,
      bottom: 0,
      left: 0,
      // Seen on dark and on light pictures.
      dot: { backgroundColor: 'rgba(255, 255, 255, 0.7)', borderWidth: 1, borderColor: 'rgba(0, 0, 0, 0.25)' },
      activeDot: { borderWidth: 1, borderColor: 'rgba(255, 255, 255, 0.7)' },
    },
  },
})
