import { include } from '../style/includes'
import type { Style } from '../style/merge'

export const carouselEntries = (): Style => ({ 'brivola.ui.Carousel': { [include]: ['guttersMargin'], overflow: 'hidden' } })
