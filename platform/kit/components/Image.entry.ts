import type { Style } from '../style/merge'

export const imageEntries = (): Style => ({ 'brivola.ui.Image': {} })
