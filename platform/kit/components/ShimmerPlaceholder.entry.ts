import type { Style } from '../style/merge'

export const shimmerPlaceholderEntries = (): Style => ({ 'brivola.ui.ShimmerPlaceholder': {} })
