import type { Style } from '../style/merge'

export const carouselEntries = (): Style => ({ 'brivola.ui.Carousel': {} })
