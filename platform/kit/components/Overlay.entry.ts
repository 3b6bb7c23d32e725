import type { Style } from '../style/merge'

export const overlayEntries = (): Style => ({ 'brivola.ui.Overlay': {} })
