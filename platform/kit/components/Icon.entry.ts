import type { Style } from '../style/merge'

export const iconEntries = (): Style => ({ 'brivola.ui.Icon': {} })
