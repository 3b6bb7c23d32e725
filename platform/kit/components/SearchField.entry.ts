import type { Style } from '../style/merge'

export const searchFieldEntries = (): Style => ({ 'brivola.ui.SearchField': {} })
