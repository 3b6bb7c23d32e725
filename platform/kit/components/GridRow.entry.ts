import type { Style } from '../style/merge'

export const gridRowEntries = (): Style => ({ 'brivola.ui.GridRow': {} })
