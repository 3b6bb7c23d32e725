import { include } from '../style/includes'
import type { Style } from '../style/merge'

export const scrollViewEntries = (): Style => ({ 'brivola.ui.ScrollView': { [include]: ['commonVariants', 'guttersMargin'] } })
