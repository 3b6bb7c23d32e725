import type { Style } from '../style/merge'

export const switchEntries = (): Style => ({ 'brivola.ui.Switch': {} })
