import type { Style } from '../style/merge'

export const scrollViewEntries = (): Style => ({ 'brivola.ui.ScrollView': {} })
