import type { Style } from '../style/merge'

export const toastEntries = (): Style => ({ 'brivola.ui.Toast': {} })
