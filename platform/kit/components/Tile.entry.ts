import type { Style } from '../style/merge'

export const tileEntries = (): Style => ({ 'brivola.ui.Tile': {} })
