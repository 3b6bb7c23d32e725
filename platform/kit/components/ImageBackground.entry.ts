import type { Style } from '../style/merge'

export const imageBackgroundEntries = (): Style => ({ 'brivola.ui.ImageBackground': {} })
