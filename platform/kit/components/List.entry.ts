import type { Style } from '../style/merge'

export const listEntries = (): Style => ({ 'brivola.ui.List': {} })
