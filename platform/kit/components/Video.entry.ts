import type { Style } from '../style/merge'

export const videoEntries = (): Style => ({ 'brivola.ui.Video': {} })
