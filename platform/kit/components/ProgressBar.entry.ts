import type { Style } from '../style/merge'

export const progressBarEntries = (): Style => ({ 'brivola.ui.ProgressBar': {} })
