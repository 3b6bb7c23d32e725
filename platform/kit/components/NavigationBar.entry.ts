import type { Style } from '../style/merge'

export const navigationBarEntries = (): Style => ({ 'brivola.ui.NavigationBar': {} })
