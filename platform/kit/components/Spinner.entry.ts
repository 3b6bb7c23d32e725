import type { Style } from '../style/merge'

export const spinnerEntries = (): Style => ({ 'brivola.ui.Spinner': {} })
