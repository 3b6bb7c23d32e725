import type { Style } from '../style/merge'
import { containerIncludes } from './direction'

export const touchableOpacityEntries = (): Style => ({ 'brivola.ui.TouchableOpacity': { ...containerIncludes } })
