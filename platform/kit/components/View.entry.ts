import type { Style } from '../style/merge'

export const viewEntries = (): Style => ({ 'brivola.ui.View': {} })
