import type { Style } from '../style/merge'

export const listViewEntries = (): Style => ({ 'brivola.ui.ListView': {} })
