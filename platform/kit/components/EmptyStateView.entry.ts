import type { Style } from '../style/merge'

export const emptyStateViewEntries = (): Style => ({ 'brivola.ui.EmptyStateView': {} })
