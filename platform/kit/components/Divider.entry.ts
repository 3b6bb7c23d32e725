import type { Style } from '../style/merge'

export const dividerEntries = (): Style => ({ 'brivola.ui.Divider': {} })
