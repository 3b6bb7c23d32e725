import type { Style } from '../style/merge'

export const screenEntries = (): Style => ({ 'brivola.ui.Screen': {} })
