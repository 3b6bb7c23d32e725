import type { Style } from '../style/merge'

export const pageIndicatorsEntries = (): Style => ({ 'brivola.ui.PageIndicators': {} })
