import type { Style } from '../style/merge'

/** Colours that show on light and on dark grounds; `color` is that of the passing gleam. */
export const shimmerPlaceholderEntries = (): Style => ({
  'brivola.ui.ShimmerPlaceholder': {
    overflow: 'hidden',
    backgroundColor: 'rgba(128, 128, 128, 0.2)',
    color: 'rgba(255, 255, 255, 0.45)',
  },
})
