import type { Style } from '../style/merge'

export const textInputEntries = (): Style => ({ 'brivola.ui.TextInput': {} })
