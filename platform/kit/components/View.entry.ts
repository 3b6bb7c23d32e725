import type { Style } from '../style/merge'
import { containerIncludes } from './direction'

export const viewEntries = (): Style => ({ 'brivola.ui.View': { ...containerIncludes } })
