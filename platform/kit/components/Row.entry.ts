import type { Style } from '../style/merge'

export const rowEntries = (): Style => ({ 'brivola.ui.Row': {} })
