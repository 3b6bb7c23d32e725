import type { Style } from '../style/merge'

export const shareButtonEntries = (): Style => ({ 'brivola.ui.ShareButton': {} })
