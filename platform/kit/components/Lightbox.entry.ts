import type { Style } from '../style/merge'

export const lightboxEntries = (): Style => ({ 'brivola.ui.Lightbox': {} })
