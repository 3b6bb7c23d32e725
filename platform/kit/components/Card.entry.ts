import type { Style } from '../style/merge'

export const cardEntries = (): Style => ({ 'brivola.ui.Card': {} })
