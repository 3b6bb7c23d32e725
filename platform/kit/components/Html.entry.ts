import type { Style } from '../style/merge'

export const htmlEntries = (): Style => ({ 'brivola.ui.Html': {} })
